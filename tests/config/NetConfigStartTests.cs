using Server;
using Tests.Data;

namespace Tests.Config;

public sealed class NetConfigStartTests
{
    /// <summary>The start needs the answer, and asks until it has one.</summary>
    [Fact]
    public void OneBadAnswerDoesNotEndTheStart()
    {
        var bad = 1;
        using var program = new SessionHost(request =>
            request.Path.EndsWith("/index", StringComparison.Ordinal) && bad-- > 0 ? new Trouble { Instead = Reply.Text("<html>busy</html>") } : null);
        program.StepUntil(static () => SessionHost.IsPlaying, "the first game begins");
        Assert.True(bad < 0);
    }

    /// <summary>Where the backend couldn't be reached before, the game begins with what it has.</summary>
    [Fact]
    public void NobodyWaitsForTheNextTryThatHangs()
    {
        var tries = 0;
        using var program = new SessionHost(request =>
            !request.Path.EndsWith("/index", StringComparison.Ordinal) ? null : tries++ == 0 ? Trouble.NoConnection : new Trouble { Delay = TimeSpan.FromMinutes(10) });
        program.StepUntil(static () => SessionHost.IsPlaying, "the first game begins");
    }
}
