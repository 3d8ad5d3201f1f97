/// <summary>
/// Leads the player through one consent page to an approved or rejected result. Events of the view
/// drive it: the checkbox flips the acceptance, continuing opens an alert, starts the tracking
/// prompt or submits, and closing or the back button asks whether to leave. The answers meet in
/// Submit, which hides the view, lets the subclass fill in the result and then raises SubmitResult.
/// The flags for showing and for hearing the back button must stay in step with these transitions.
/// </summary>
public interface IPrivacyConsentForm<M, R>
{
    event Action<R>? SubmitResult;

    void Show(M model);
}

/// <summary>
/// A page with something to accept before the game goes on. Whoever goes on without is told what is missing, and whoever leaves is asked once more. Every
/// step is reported.
/// </summary>
public abstract class ConsentForm<M, R> : IPrivacyConsentForm<M, R>
    where M : IPrivacyModel
    where R : ConsentFormResult, new()
{
    /// <summary>Lets the form go before the system's own question comes.</summary>
    private const float SecondsBeforePrompt = 0.5f;

    private readonly ConsentContext context;
    private readonly ConsentFormView view;
    private readonly string flowName;
    private readonly IHardwareEventUtils hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
    /// <summary>
    /// True from the end of Show until Submit. It limits pause and resume reports to a visible
    /// page, and tells Submit whether the player answered on the page or only at the tracking
    /// prompt.
    /// </summary>
    private bool showing;
    private bool hearsBackButton;

    protected ConsentForm(ConsentContext context, ConsentFormView view, string flowName)
    {
        (this.context, this.view, this.flowName) = (context, view, flowName);
        view.Confirmed += ContinueClicked;
        view.ForceConfirmed += ForceAcceptClicked;
        view.Dismissed += CancelClicked;
        view.AgeGateClicked += AgeGateClicked;
        view.TermsClicked += () => Report("clicked_terms_of_service");
        view.PrivacyClicked += () => Report("clicked_privacy_policy");
        view.ApplicationPause += paused => ReportWhileShowing(paused ? "pause" : "resume");
        // This alert is wired here already; passing it to ListenTo again would submit and report
        // twice.
        ListenTo(view.RejectionAlertView!);
        view.ConsentNeededAlertView!.Dismissed += () => CloseAlert(view.ConsentNeededAlertView, "hide_consent_needed_dialog");
    }

    public event Action<R>? SubmitResult;

    protected bool AgeGatePrivacyPolicyTOSOK { get; private set; }

    /// <summary>
    /// An override that adds conditions has to call RefreshContinueButton when they change, or the
    /// button keeps its old state.
    /// </summary>
    protected virtual bool MayContinue => AgeGatePrivacyPolicyTOSOK;

    protected virtual string AgeGateEvent => "policy_consent";

    /// <summary>What the report of an accepted form adds.</summary>
    protected virtual string AcceptDetail => "";

    private int TermsVersion => context.NetConfig.VersionOfTermsAndPrivacyPolicy;

    public void Show(M model)
    {
        // Stricter than the basic check of PrivacyConsentProcess: at terms version 3 a record of 2
        // may pass there, but it is not current here, so the page opens without carrying over the
        // former acceptance.
        var isCurrent = model.TosConsentVersion >= TermsVersion;
        // With only the tracking prompt left to answer, the page is not drawn and showing stays
        // false, so the approval is marked SkipSubmitForm.
        if (isCurrent && model.HasPassedAgeGateAndAgreedToPrivacyPolicyAndTOS && context.Tracking.IsAttFormNeeded)
        {
            AgeGatePrivacyPolicyTOSOK = true;
            WaitForPrompt();
            return;
        }
        view.UpdateText(model.GetConfig());
        // AgeGateClicked flips the value, so it may run only when the two differ. It also updates
        // the checkbox and the button and sends a report.
        if (isCurrent && AgeGatePrivacyPolicyTOSOK != model.HasPassedAgeGateAndAgreedToPrivacyPolicyAndTOS)
            AgeGateClicked();
        Prepare(model);
        view.SetRightButtonActive(true);
        view.ShowView(flowName);
        HearBackButton(true);
        Report("show_privacy_flow");
        showing = true;
    }

    /// <summary>Brings what else stands on the page into line with former answers.</summary>
    protected virtual void Prepare(M model)
    {
    }

    protected virtual void Complete(R result)
    {
    }

    protected virtual void SwitchAllOn()
    {
        if (!AgeGatePrivacyPolicyTOSOK)
            AgeGateClicked();
    }

    protected void ListenTo(PrivacyConsentRejectionAlertView alert)
    {
        alert.Confirmed += () =>
        {
            Report("confirm_abandon_dialog", alert.Source);
            Submit(ConsentResult.Rejected);
        };
        alert.Dismissed += () => CloseAlert(alert, "hide_abandon_dialog");
    }

    /// <summary>
    /// The page stops hearing the back button while an alert is open. CloseAlert turns it on again,
    /// and Submit leaves it off.
    /// </summary>
    protected void ShowLeaveAlert(PrivacyPopupView alert, string source)
    {
        alert.ShowView(source);
        HearBackButton(false);
        Report("show_abandon_dialog", source);
    }

    protected void RefreshContinueButton() => view.UpdateContinueButtonState(MayContinue);

    protected void Report(string step, string detail = "", int number = 0) =>
        PrivacyEvents.Send(flowName, step, detail, context.VariantName, number, TermsVersion);

    private void ReportWhileShowing(string step)
    {
        if (showing)
            Report(step);
    }

    private void AgeGateClicked()
    {
        AgeGatePrivacyPolicyTOSOK = !AgeGatePrivacyPolicyTOSOK;
        view.UpdateAgeGateToggle(AgeGatePrivacyPolicyTOSOK);
        RefreshContinueButton();
        Report(AgeGateEvent, number: AgeGatePrivacyPolicyTOSOK ? 1 : 0);
    }

    private void ContinueClicked()
    {
        // Checked before the tracking prompt, so that the system's question does not come ahead of
        // the acceptance.
        if (!MayContinue)
        {
            view.ConsentNeededAlertView!.ShowView("consent_needed_dialog");
            HearBackButton(false);
            Report("show_consent_needed_dialog", view.ConsentNeededAlertView.Source);
        }
        else if (context.Tracking.IsAttFormNeeded)
            WaitForPrompt();
        else
        {
            Report("accept_privacy", AcceptDetail);
            Submit(ConsentResult.Approved);
        }
    }

    private void ForceAcceptClicked()
    {
        // Must come first, so that ContinueClicked finds MayContinue true. Where a subclass adds
        // conditions, its override has to meet them too, or the consent-needed alert opens.
        SwitchAllOn();
        ContinueClicked();
    }

    private void CancelClicked() => ShowLeaveAlert(view.RejectionAlertView!, "close_button");

    private void CloseAlert(PrivacyPopupView alert, string step)
    {
        alert.HideView();
        HearBackButton(true);
        Report(step, alert.Source);
    }

    private void WaitForPrompt()
    {
        // Subscribed before the prompt is triggered, so that its completion cannot be missed.
        context.Tracking.OnPromptComplete += OnAttPromptComplete;
        context.Tracking.DelayedTriggerATTPrompt(SecondsBeforePrompt);
    }

    private void OnAttPromptComplete()
    {
        // Without this, a later prompt would submit the form again. The event carries no answer,
        // so the consent is approved whatever the player chose in the prompt.
        context.Tracking.OnPromptComplete -= OnAttPromptComplete;
        Submit(ConsentResult.Approved);
    }

    /// <summary>No answer leaves anything behind that hears the back button.</summary>
    private void Submit(ConsentResult consent)
    {
        HearBackButton(false);
        view.HideAll();
        // Built while showing still holds its value: an approval from a visible page gives
        // SkipSubmitForm false, one from the prompt alone gives true, and a rejection gives false.
        var result = new R
        {
            Consent = consent,
            AgeGatePrivacyPolicyTOSOK = AgeGatePrivacyPolicyTOSOK,
            Timestamp = CurrentTime.Now().Ticks,
            SkipSubmitForm = consent == ConsentResult.Approved && !showing,
        };
        // Runs before SubmitResult, so listeners see the fields that the subclass adds.
        Complete(result);
        showing = false;
        SubmitResult?.Invoke(result);
    }

    private void HearBackButton(bool hears)
    {
        // Keeps registering and unregistering in pairs. Leaving through an alert, for example,
        // reaches Submit with the button already released, and the second call does nothing.
        if (hears == hearsBackButton)
            return;
        hearsBackButton = hears;
        if (hears)
            hardwareEventUtils.RegisterBackButtonEvent(GetType().Name, CancelClicked);
        else
            hardwareEventUtils.UnregisterBackButtonEvent(GetType().Name, CancelClicked);
    }
}
