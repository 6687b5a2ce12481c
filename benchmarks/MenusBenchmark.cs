using BenchmarkDotNet.Attributes;
using engine;

public class MenusBenchmark : Reference
{
    private const int LABELS = 200;

    private readonly List<Label> labels = [];
    private SceneObject? menus;
    private SceneObject? largest;
    private int round;

    [GlobalSetup]
    public void build()
    {
        Screen.resize(1920, 1080);
        menus = MenuMarkup.load("menu");
        largest = menus.children.MaxBy(size)!;
        SceneObject list = MenuMarkup.parse("<menu><grid name='list' columns='10'><label repeat='1..200' size='140x44' /></grid></menu>", menus);
        labels.AddRange(list.find("list")!.children.Select(child => child.get<Label>()!));
    }

    [GlobalCleanup]
    public void end() => Scene.clear();

    [Benchmark]
    [Budget(milliseconds: 8)]
    public int changeLabels()
    {
        show(labels[0].owner.parent!.parent!);
        round++;
        for (int i = 0; i < LABELS; i++)
        {
            labels[i].text = $"Player {(i * 37 + round) % 1000}: {round} points";
        }
        return MenuView.prepare().count;
    }

    /// <summary>With nothing painted yet, as after a change of the window's size.</summary>
    [Benchmark]
    [Budget(milliseconds: 30)]
    public int openLargestMenu()
    {
        Sheet.clear();
        show(largest!);
        return MenuView.prepare().count;
    }

    [Benchmark]
    [Budget(milliseconds: 0.5, bytes: 0)]
    public int drawOpenMenu()
    {
        show(largest!);
        return MenuView.prepare().count;
    }

    private void show(SceneObject wanted)
    {
        foreach (SceneObject menu in menus!.children)
        {
            menu.setActive(menu == wanted);
        }
    }

    private static int size(SceneObject node) => 1 + node.children.Sum(size);
}
