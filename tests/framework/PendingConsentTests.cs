/*
 * Runs the startup step for a consent that waits for an account, with a fake network that counts
 * posts and answers at once. The step is started as a sequence on UpdateMgr, and host.Step gives
 * it its frames. PlayerData is shared beyond the test, so the constructor saves the two fields
 * that change and Dispose restores them.
 */
using ContainerScripts.Startup.Resources.StartupSteps;
using LorvaneGame.ROW;

namespace Tests.Framework;

public sealed class PendingConsentTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly PlayerData player = PlayerData.GetPlayerData();
    private readonly (string? Id, ROWPlayerData Consent) before;

    public PendingConsentTests() => before = (player.userId, player.rowData);

    public void Dispose()
    {
        (player.userId, player.rowData) = before;
        host.Dispose();
    }

    [Fact]
    public void A_consent_is_posted_when_the_player_has_an_account()
    {
        var network = new Network();
        var step = new ProcessPendingROWConsentStartupStep(network, Neutral.Of<IPrivacyFlowStatus>(), UpdateMgr.Inst);
        // A blank id counts as no account, so nothing is posted.
        player.userId = " ";
        var run = UpdateMgr.Inst.StartSequence(step.RunStep(Idle()));
        host.Step(2);
        // The sequence ends without waiting for an account, so startup isn't held up. The post
        // still follows one frame after an id appears.
        Assert.True(run.IsDone);
        Assert.Equal(0, network.Posts);

        player.rowData = new ROWPlayerData { pendingClientROWConsent = new PendingROWConsent { GameConsent = true } };
        player.userId = "somebody";
        host.Step();
        Assert.Equal(1, network.Posts);
        Assert.Equal((true, null), (player.rowData.gameConsentOk, player.rowData.pendingClientROWConsent));
    }

    private static StartupService Idle()
    {
        var phase = new Startup(UpdateMgr.Inst, new FlowTrackerService());
        return new StartupService(UpdateMgr.Inst, phase, phase);
    }

    private sealed class Network : IROWNetworkLayer
    {
        public int Posts { get; private set; }

        public void ProcessROWPostRequest(PendingROWConsent pendingConsent, Action<Result>? handler)
        {
            Posts++;
            // Success is reported inside the request itself, so the consent is marked as accepted
            // and the pending one cleared within the same frame.
            handler?.Invoke(Result.SUCCESS);
        }
    }
}
