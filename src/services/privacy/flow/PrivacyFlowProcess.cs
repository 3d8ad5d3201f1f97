/// <summary>Asks one law after the other whether its form has to be shown, until one shows it. The terms come last and hold everywhere.</summary>
public sealed class PrivacyFlowProcess(IPrivacyFlowManager privacyFlowManager, IRegionIdentifier regionIdentifier, params IConsentFormViewController?[] views)
    : IPrivacyConsentProcess, IPrivacyFlowComponent
{
    public const string FlowName = "mux";

    private const string Skip = "skip_privacy_flow";
    private const string Failure = "failure";

    public string PrivacyFlowName => FlowName;

    public PrivacyFlowType PrivacyFlowType => PrivacyFlowType.Unknown;

    /// <summary>
    /// Ask already turns a view's exception into an answer, so this catch is for what goes wrong
    /// around the views, such as hiding the screens or sending an event.
    /// </summary>
    public CheckInfo Start()
    {
        Log.Info("PrivacyFlowProcess:Start");
        try
        {
            return ProcessPrivacyFlowForAllRegions();
        }
        catch (Exception exception)
        {
            Fail(exception, privacyFlowManager);
            return CheckInfo.Failed;
        }
    }

    /// <summary>The questions never keep anybody from the game.</summary>
    public static void Fail(Exception exception, IPrivacyFlowManager privacyFlowManager)
    {
        Log.Exception(exception);
        PrivacyEvents.Send(FlowName, Skip, Failure);
        privacyFlowManager.HidePrivacyViewAndFinishFlow();
    }

    private CheckInfo ProcessPrivacyFlowForAllRegions()
    {
        var answers = new List<CheckInfo>();
        string? failed = null;
        foreach (var view in views)
        {
            answers.Add(Ask(view));
            // Leaves the flow unfinished, as the form now waits for the player; the remaining
            // views aren't asked.
            if (answers[^1] == CheckInfo.Applicable)
                return CheckInfo.Applicable;
            // A failure doesn't stop the round. With several, the last one gives its name to the
            // event.
            if (answers[^1] == CheckInfo.Failed)
                failed = NameOf(view);
        }
        // Reached only when no view shows a form, so the player is let into the game before the
        // outcome is sorted out.
        privacyFlowManager.HidePrivacyViewAndFinishFlow();
        // Failure outranks a skipped form: answers of Failed, ApplicableAndSkipped and
        // NotApplicable give Failed, and without the first they give ApplicableAndSkipped.
        if (failed != null)
        {
            PrivacyEvents.Send(failed, Skip, Failure);
            return CheckInfo.Failed;
        }
        if (answers.Contains(CheckInfo.ApplicableAndSkipped))
            return CheckInfo.ApplicableAndSkipped;
        // Left over when all views answered NotApplicable, or when there are none.
        Log.Error($"No matching consent process found! region = '{regionIdentifier.GetRegionCode()}', language = '{regionIdentifier.GetLanguage()}'");
        PrivacyEvents.Send(FlowName, Skip, "flow_not_found");
        return CheckInfo.NotApplicable;
    }

    private static CheckInfo Ask(IConsentFormViewController? view)
    {
        try
        {
            // A null view throws here on purpose of the operator: the catch makes it Failed under
            // the name "null", and the next view still gets its turn.
            return view!.ShowConsentFormIfShould();
        }
        catch (Exception exception)
        {
            // The wrapper puts the view's flow name into the log beside the exception itself.
            Log.Exception(new InvalidOperationException(NameOf(view), exception));
            return CheckInfo.Failed;
        }
    }

    private static string NameOf(IConsentFormViewController? view) => view?.PrivacyFlowName ?? "null";
}
