using System.Collections;

/// <summary>Shows its form to whoever has to be asked, and keeps the answer.</summary>
public interface IConsentFormViewController<M, R> : IConsentFormViewController
{
    void ShowConsentForm(M model, Action<R> result);
}

/// <summary>
/// Decides for one law, or for the terms, whether the player has to be asked, and records the answer. It is posted later in the start, when the player is
/// known to the backend; only a refusal is posted at once, because the game ends on it.
/// </summary>
public abstract class PrivacyConsentProcess<P, M, R>(IConsentFormViewController<M, R> view, ConsentContext context, P player) : IPrivacyConsentProcess
    where P : ITOSPlayerData
    where M : IPrivacyModel
    where R : ConsentFormResult
{
    private const int BRONTAL_TOS_FIRST_VERSION = 2;
    private const int BRONTAL_GDPR_2023_UPDATED_CONSENT = 3;
    private const float PatienceAtEnd = 5;

    protected static float SecondsSinceStart => (float)Clock.RealTime;

    protected ConsentContext Context => context;

    protected P Player => player;

    protected int TermsVersion => context.NetConfig.VersionOfTermsAndPrivacyPolicy;

    public CheckInfo Start()
    {
        Log.Info($"{GetType().Name}:Start");
        try
        {
            return CheckForConsent();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return CheckInfo.Failed;
        }
    }

    public abstract bool HasAlreadyConsentedAccordingToLocalCache(P record);

    public void HandleConsentFormResult(R result)
    {
        if (!IsConsentApproved(result))
        {
            UpdateMgr.Inst.StartSequence(Leave());
            return;
        }
        try
        {
            if (!result.SkipSubmitForm)
                SendPendingConsentToServer(result);
        }
        finally
        {
            context.FlowManager.HidePrivacyViewAndFinishFlow();
        }
    }

    protected virtual bool IsInApplicableRegion() => true;

    protected virtual void FlagLocalPlayerDataAsBeingInRegion()
    {
    }

    protected virtual bool IsConsentApproved(R result) => result.Consent == ConsentResult.Approved && result.AgeGatePrivacyPolicyTOSOK;

    protected abstract M CreateModelFromCurrentState();

    protected abstract void SendPendingConsentToServer(R result);

    protected virtual void SendRejectionToServerThen(Action then) => then();

    /// <summary>Version 3 changed the terms for Europe alone.</summary>
    protected virtual bool IsConsentedTermsVersionOutOfDate(P record) => record.TosConsentVersion < TermsVersion
        && (TermsVersion, record.TosConsentVersion) != (BRONTAL_GDPR_2023_UPDATED_CONSENT, BRONTAL_TOS_FIRST_VERSION);

    protected static bool IsInitialBrontalConsentRequired(P record) => record.TosConsentVersion < BRONTAL_TOS_FIRST_VERSION;

    protected static bool IsBrontalGdpr2023UpdatedConsentRequired(P record) => record.TosConsentVersion < BRONTAL_GDPR_2023_UPDATED_CONSENT;

    /// <summary>Who leaves waits no longer than a moment for the backend.</summary>
    private IEnumerator Leave()
    {
        var isTold = false;
        SendRejectionToServerThen(() => isTold = true);
        for (var waited = 0f; !isTold && waited < PatienceAtEnd; waited += Clock.RealDelta)
            yield return null;
        context.FlowManager.Quit();
    }

    private CheckInfo CheckForConsent()
    {
        if (!IsInApplicableRegion())
            return CheckInfo.NotApplicable;
        FlagLocalPlayerDataAsBeingInRegion();
        var hasConsented = HasAlreadyConsentedAccordingToLocalCache(player);
        if (!hasConsented && !context.NetConfig.IsConfiguredToSkipFlow(view.PrivacyFlowType))
        {
            view.ShowConsentForm(CreateModelFromCurrentState(), HandleConsentFormResult);
            return CheckInfo.Applicable;
        }
        PrivacyEvents.Send(view.PrivacyFlowName, "skip_privacy_flow", hasConsented ? "already_consented" : "skipped_by_config",
            number: player.TosConsentVersion, version: TermsVersion);
        return CheckInfo.ApplicableAndSkipped;
    }
}
