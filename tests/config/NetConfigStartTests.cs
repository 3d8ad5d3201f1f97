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
            request.Path.EndsWith("/index", StringComparison.Ordinal) && bad-- > 0 ? new Server.Trouble { Instead = Reply.Text("<html>busy</html>") } : null);
        program.StepUntil(static () => SessionHost.IsPlaying, "the first game begins");
        Assert.True(bad < 0);
    }

    /// <summary>Who couldn't reach the backend, and now waits in vain for its answers, plays with what the game has.</summary>
    [Fact]
    public void NobodyWaitsForTheNextTryThatHangs()
    {
        using var program = new SessionHost(static _ =>
            Services.Of<IPrivacyFlowStatus>().IsPastPrivacyFlow ? new Server.Trouble { Delay = TimeSpan.FromMinutes(10) } : Server.Trouble.NoConnection);
        program.StepUntil(static () => SessionHost.IsPlaying, "the first game begins");
    }
}
