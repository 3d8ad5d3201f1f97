/// <summary>
/// Two pages: the terms, and a question about advertising that may be answered either way. Between them comes the question of a system that asks by
/// itself; who has refused there isn't asked again.
/// </summary>
public sealed class GDPRConsentFormV2 : IPrivacyConsentForm<GDPRModel, GDPRConsentFormResult>
{
    private const float SecondsBeforePrompt = 0.5f;

    private readonly ConsentContext context;
    private readonly GDPRConsentFormViewV2 view;
    private readonly string flowName;
    /// <summary>
    /// True from the moment the page shows until Submit. Pauses are reported only then, not while
    /// just the system's prompt is awaited.
    /// </summary>
    private bool showing;
    /// <summary>
    /// Tells which page the confirm button belongs to: false for the terms, true for advertising.
    /// </summary>
    private bool hasAgreed;
    /// <summary>
    /// True if the stored record already answers the advertising question, so that only the
    /// system's prompt is left.
    /// </summary>
    private bool hasAnsweredAds;

    public GDPRConsentFormV2(ConsentContext context, GDPRConsentFormViewV2 view, string flowName)
    {
        (this.context, this.view, this.flowName) = (context, view, flowName);
        view.ConfirmClicked += OnConfirmClicked;
        view.DeclineClicked += () => Submit(false);
        view.ApplicationPause += paused =>
        {
            if (showing)
                Report(paused ? "pause" : "resume");
        };
    }

    public event Action<GDPRConsentFormResult>? SubmitResult;

    public void Show(GDPRModel model)
    {
        // Agreed is who has nothing left to agree to, so one of the two pages always shows.
        hasAgreed = model.HasPassedAgeGateAndAgreedToPrivacyPolicyAndTOS && (context.IsBrontalVariant || model.HasConsentedToGame);
        // In the Brontal variant a player may have agreed to the terms without game consent; this
        // is then false and the advertising page follows. Otherwise hasAgreed already includes
        // game consent, and the two are equal.
        hasAnsweredAds = hasAgreed && model.HasConsentedToGame;
        // Must come before UpdateText, which picks texts by this flag.
        view.SetIsBrontalVariant(context.IsBrontalVariant);
        view.UpdateText(model.GetConfig());
        // With the terms settled, only the prompt comes now; OnAttCompleted then submits or asks
        // on.
        if (hasAgreed && context.Tracking.IsAttFormNeeded)
        {
            WaitForPrompt();
            return;
        }
        if (hasAgreed)
            view.ShowConsentFormThirdStep();
        view.ShowView(flowName);
        Report("show_privacy_flow");
        showing = true;
    }

    /// <summary>
    /// One handler serves both pages: the first confirm accepts the terms, the next says yes to
    /// advertising. For a player who had agreed before, the first one already submits.
    /// </summary>
    private void OnConfirmClicked()
    {
        if (hasAgreed)
        {
            Submit(true);
            return;
        }
        hasAgreed = true;
        if (context.Tracking.IsAttFormNeeded)
            WaitForPrompt();
        else
            AskForAds();
    }

    private void AskForAds()
    {
        if (context.Tracking.IsAttAuthorizationStatusDeclined)
            Submit(false);
        else
            view.ShowConsentFormThirdStep();
    }

    private void WaitForPrompt()
    {
        // Subscribed before the prompt is triggered, so its completion can't be missed.
        context.Tracking.OnPromptComplete += OnAttCompleted;
        context.Tracking.DelayedTriggerATTPrompt(SecondsBeforePrompt);
    }

    private void OnAttCompleted()
    {
        // Taken off again, so a later prompt doesn't submit this form a second time.
        context.Tracking.OnPromptComplete -= OnAttCompleted;
        // A stored answer is sent on as yes and marked as recorded; Submit still turns it into no
        // if the system's prompt was declined.
        if (hasAnsweredAds)
            Submit(true, true);
        else
            AskForAds();
    }

    private void Submit(bool adsConsent, bool isRecorded = false)
    {
        showing = false;
        view.HideView();
        // The system's refusal outweighs the button: yes here and declined there gives no.
        adsConsent &= !context.Tracking.IsAttAuthorizationStatusDeclined;
        // A recorded answer wasn't given on this form, so no choices are reported, and
        // SkipSubmitForm is set below.
        if (!isRecorded)
        {
            Report("gameplay_data_consent", 1);
            Report("targeted_ads_consent", adsConsent ? 1 : 0);
        }
        SubmitResult?.Invoke(new GDPRConsentFormResult
        {
            AgeGatePrivacyPolicyTOSOK = true,
            GameConsentOk = true,
            AdsConsentOk = adsConsent,
            Timestamp = CurrentTime.Now().Ticks,
            SkipSubmitForm = isRecorded,
        });
    }

    private void Report(string step, int number = 0) =>
        PrivacyEvents.Send(flowName, step, "", context.VariantName, number, context.NetConfig.VersionOfTermsAndPrivacyPolicy);
}
