/*
 * Holds a consent form back for up to 3.5 seconds while the player's record may still arrive.
 * TriggerShow starts a coroutine that checks each frame; once the record is there, shouldStillShow
 * decides. The form hangs on the coroutine's end, so a timeout, a new player or an exception all
 * lead to it, and only Cancel prevents it.
 */
using System.Collections;

/// <summary>Gives the player's record a moment to arrive: whoever has consented on another device isn't asked again.</summary>
public static class DelayedConsentFormUtil
{
    private const float Patience = 3.5f;

    public static void TriggerShow(Action showForm, Func<PlayerData, bool> shouldStillShow, IPrivacyFlowManager privacyFlowManager, string source)
    {
        // Without the update service no coroutine can run, so the form comes at once.
        if (Locator.Inst.GetService<IUpdateMgrService>() is not { } updateMgr)
        {
            showForm();
            return;
        }
        try
        {
            updateMgr.StartSequence(DoShowConsentForm(showForm, shouldStillShow, privacyFlowManager, source));
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            showForm();
        }
    }

    private static IEnumerator DoShowConsentForm(Action showForm, Func<PlayerData, bool> shouldStillShow, IPrivacyFlowManager privacyFlowManager, string source)
    {
        // Whatever goes wrong, the player is asked.
        var show = new RunAfterCurrentCoroutine(_ => showForm());
        yield return show;
        var startup = Locator.Inst.GetRequiredService<StartupService>();
        // A new player skips the wait altogether. With frames of 0.5 seconds the loop runs seven
        // times, from 0 to 3.0.
        for (var elapsed = 0f; elapsed < Patience && !privacyFlowManager.IsPlayerNew; elapsed += Clock.Delta)
        {
            if (startup.IsZOZNetworkUtilPlayerSynced || startup.PlaysAlone)
            {
                // Leaving without Cancel is what shows the form.
                if (shouldStillShow(PlayerData.GetPlayerData()))
                    yield break;
                PrivacyEvents.Send(source, "skip_privacy_flow", "skipped_by_client");
                // Needed before leaving, or the form would open after the flow was finished.
                show.Cancel();
                privacyFlowManager.HidePrivacyViewAndFinishFlow();
                yield break;
            }
            yield return null;
        }
    }
}
