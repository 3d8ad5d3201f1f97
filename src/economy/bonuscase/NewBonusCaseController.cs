public partial class BonusCaseShowConfig
{
    public int trackId;
    public bool enableBackButton;
    public bool enablePageButtons;
}

/// <summary>The bonus cases, packs of extra levels.</summary>
[NotBuilt]
public partial class NewBonusCaseController : Component
{
    public static NewBonusCaseController? Inst { get; protected set; }

    public bool IsShowing => false;

    public static void LoadAndCall(Action<NewBonusCaseController?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public CoroutineHandle? TryShow(BonusCaseShowConfig showConfig) => null;

    public void OnShortcutButtonClicked(int level)
    {
    }

    public void Hide(bool suppressGameStateRollbackUponDestroy)
    {
    }
}
