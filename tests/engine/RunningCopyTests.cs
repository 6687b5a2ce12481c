using System.IO.Pipes;
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public class RunningCopyTests
{
    [Fact]
    public void aSecondStartHandsItsLinkToTheFirst()
    {
        string folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        List<string> opened = [];
        Application.linkOpened.add(opened.Add);
        Assert.False(RunningCopy.handOver(folder, "cards://open?openQuest"));
        using (new RunningCopy(folder))
        {
            // one that leaves without a word is no reason to stop listening
            using (var silent = new NamedPipeClientStream(".", RunningCopy.nameOf(folder), PipeDirection.InOut, PipeOptions.CurrentUserOnly))
            {
                silent.Connect(1000);
            }
            // a shell completes a folder's name with a slash
            Assert.True(SpinWait.SpinUntil(() => RunningCopy.handOver(folder + "/", "cards://open?openQuest"), Wait.LONGEST));
            Assert.False(RunningCopy.handOver(folder + "2", ""));
            Application.advance(0);
        }
        Assert.Equal(["cards://open?openQuest"], opened);
        Assert.False(RunningCopy.handOver(folder, ""));
        Application.linkOpened.removeAll();
        Application.launchUrl = "";
    }

    /// <summary>The runtime looks for the place only once, so each has a process of its own.</summary>
    [Theory]
    [InlineData("missing")]
    [InlineData("a name that is longer than any socket may have, so that nobody can meet there: 0123456789 0123456789 0123456789")]
    public void withoutAPlaceToMeetTheGameStartsAllTheSame(string temporary) =>
        OwnProcess.run(nameof(startAlone), ("TMPDIR", Path.Combine(Path.GetTempPath(), temporary)));

    [Fact(Explicit = true)]
    public void startAlone()
    {
        Assert.False(RunningCopy.handOver("anywhere", ""));
        new RunningCopy("anywhere").Dispose();
    }
}
