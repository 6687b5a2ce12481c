/*
 * Measures MenuView.prepare with the menus in different states: texts changed, nothing painted,
 * nothing changed, portraits opened and portraits scrolled. The setup loads the menus once, adds a
 * grid of labels and a list of portraits, and waits for the pictures. Each benchmark then makes
 * one menu active through show, brings about its state and returns the count that prepare gives.
 */
using BenchmarkDotNet.Attributes;
using engine;

public class MenusBenchmark : Reference
{
    private const int LABELS = 200;
    private const int PORTRAITS = 46;

    private readonly List<Label> labels = [];
    private SceneObject? menus;
    private SceneObject? largest;
    private SceneObject? portraits;
    private ScrollView? portraitsView;
    /// <summary>
    /// Shared by changeLabels and scrollPortraits and not reset, so successive calls see a new
    /// value.
    /// </summary>
    private int round;

    [GlobalSetup]
    public void build()
    {
        Screen.resize(1920, 1080);
        menus = MenuMarkup.load("menu");
        // Chosen before the grid of labels is added, so that the generated menu can't be the
        // largest.
        largest = menus.children.MaxBy(size)!;
        // The repeat count in the markup must not fall below LABELS, or changeLabels would index
        // past the end of the list.
        SceneObject list = MenuMarkup.parse("<menu><grid name='list' columns='10'><label repeat='1..200' size='140x44' /></grid></menu>", menus);
        labels.AddRange(list.find("list")!.children.Select(child => child.get<Label>()!));
        hangUpPortraits();
    }

    [GlobalCleanup]
    public void end() => Scene.clear();

    [Benchmark]
    [Budget(milliseconds: 8)]
    public int changeLabels()
    {
        // From a label up to its grid and on to the menu, which is what show compares with the
        // direct children of menus.
        show(labels[0].owner.parent!.parent!);
        round++;
        for (int i = 0; i < LABELS; i++)
        {
            // The round is part of each text, so no label keeps its old one. In round 1 label 0
            // reads "Player 1: 1 points" and label 1 "Player 38: 1 points".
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
        // Sheet isn't cleared here, unlike in openLargestMenu, so repeated calls find the menu as
        // the last one left it.
        show(largest!);
        return MenuView.prepare().count;
    }

    /// <summary>Nothing of it is painted yet, but all pictures are there.</summary>
    [Benchmark]
    [Budget(milliseconds: 30)]
    public int openPortraits()
    {
        Sheet.clear();
        portraitsView!.verticalPosition = 1;
        show(portraits!);
        return MenuView.prepare().count;
    }

    /// <summary>From top to bottom within a second, of which the menus may take a small share.</summary>
    [Benchmark]
    [Budget(milliseconds: 3)]
    public int scrollPortraits()
    {
        show(portraits!);
        // The remainder is taken on integers before the division: round 59 gives 59/60, 60 gives 0
        // and 61 gives 1/60.
        portraitsView!.verticalPosition = ++round % 60 / 60f;
        return MenuView.prepare().count;
    }

    private void hangUpPortraits()
    {
        Resources.source = app.Games.artOf("crazy_eights");
        portraits = menus!.find("change_avatar_menu")!;
        portraitsView = portraits.getBelow<ScrollView>()!;
        for (int k = 0; k < PORTRAITS; k++)
        {
            SceneObject item = Resources.blueprint("menu/items/picker_item");
            item.setParent(portraits.find("avatar_list"), keepWorldPose: false);
            // k from 0 to 24 gives avatar_1 to avatar_25, and 25 to 45 gives character_1 to
            // character_21.
            item.find("image")!.get<Image>()!.sprite = Resources.texture(k < 25 ? $"avatars/avatar_{k + 1}" : $"avatars/character_{k - 24}");
        }
        show(portraits);
        // what is out of view is asked for only when it is scrolled to
        for (float place = 1; place >= 0; place -= 0.1f)
        {
            portraitsView.verticalPosition = place;
            MenuView.prepare();
        }
        // Blocks until the pictures are there, so that loading them doesn't count in a benchmark.
        SpinWait.SpinUntil(() => MenuView.isComplete);
    }

    /// <summary>
    /// Exactly one child stays active if wanted is a direct child of menus; otherwise all are
    /// switched off.
    /// </summary>
    private void show(SceneObject wanted)
    {
        foreach (SceneObject menu in menus!.children)
        {
            menu.setActive(menu == wanted);
        }
    }

    /// <summary>
    /// Counts the node itself and everything below it: a leaf is 1, a node with two leaves 3.
    /// </summary>
    private static int size(SceneObject node) => 1 + node.children.Sum(size);
}
