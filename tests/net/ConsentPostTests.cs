/*
 * Checks how privacy consents reach the backend: one that can't be delivered stays pending, and
 * two at once are sent in turn. The constructor starts the client and registers it with the
 * Locator, because the static network layers aren't handed one.
 */
using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using Server;

namespace Tests.Net;

public sealed class ConsentPostTests : IDisposable
{
    private readonly NetworkFixture game = new();

    public ConsentPostTests()
    {
        game.Client.Initialize();
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService<IIntegratedNetwork>(game.Client);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AConsentStaysPendingUntilTheBackendHasIt()
    {
        var player = new CCPAPlayerData { pendingClientCCPAConsent = new PendingCCPAConsent { AgeGatePrivacyPolicyTOS = true, Timestamp = 7 } };
        var saves = 0;
        // The first call uses up five refusals. The second meets two more, as requests 6 and 7,
        // and gets through with request 8.
        game.Weather = _ => game.Sent.Count <= 7 ? Trouble.NoConnection : null;

        player.ProcessPendingCCPAConsent(CCPANetworkLayer.CCPANetworkInstance, () => saves++);
        game.StepUntil(() => game.Sent.Count == 5);
        // More steps, to show that no sixth try follows and nothing is saved.
        game.Step(20);
        Assert.Equal((0, false, 5), (saves, player.ageGatePrivacyPolicyTOSOk, game.Sent.Count));

        player.ProcessPendingCCPAConsent(CCPANetworkLayer.CCPANetworkInstance, () => saves++);
        game.StepUntil(() => saves == 1);
        // Only success moves the pending values, such as timestamp 7, to the player and clears the
        // pending consent.
        Assert.Equal((true, 7, null, 8), (player.ageGatePrivacyPolicyTOSOk, player.timestamp, player.pendingClientCCPAConsent, game.Sent.Count));
    }

    [Fact]
    public void ConsentsOfOneLawGoOneAfterTheOther()
    {
        var answers = new List<LorvaneGame.GDPR.Result>();
        for (var i = 0; i < 2; i++)
            GDPRNetworkLayer.GDPRNetworkInstance.ProcessGDPRPostRequest(new PendingGDPRConsent(), answers.Add);
        game.StepUntil(() => game.Sent.Count == 1);
        // Both posts were handed over, yet only one has left and none is answered.
        Assert.Empty(answers);
        game.StepUntil(() => answers.Count == 2);
        Assert.Equal([LorvaneGame.GDPR.Result.SUCCESS, LorvaneGame.GDPR.Result.SUCCESS], answers);
    }
}
