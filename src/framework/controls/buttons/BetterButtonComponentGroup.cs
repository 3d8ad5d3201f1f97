using System.Collections;

/// <summary>Makes the buttons of a row as wide as the widest, whatever their captions.</summary>
public class BetterButtonComponentGroup : Component
{
    public List<BetterButtonComponent>? buttons;
    public bool allButtonsSameWidth;

    private bool setupComplete;

    public bool ConfigIsValid() => buttons != null;

    public bool AllButtonsSetup() => buttons!.TrueForAll(static button => button.SetupComplete());

    public float GetLargestButtonSize() =>
        this.Exists() ? buttons!.Aggregate(float.MinValue, static (largest, button) => MathF.Max(largest, button.ButtonWidth())) : float.MinValue;

    public void SetAllButtonSizes(float width)
    {
        if (this.Exists())
            buttons!.ForEach(button => button.SetButtonWidth(width));
    }

    protected override void OnFirstStep() => StartRoutine(SetUp());

    private IEnumerator SetUp()
    {
        yield return null;
        if (!ConfigIsValid())
        {
            HOKU.Error("BetterButtonComponentGroup has improper collections", HOKU.Topic.MISC);
            yield break;
        }
        while (!AllButtonsSetup())
            yield return null;
        if (setupComplete)
            yield break;
        setupComplete = true;
        if (allButtonsSameWidth)
            StartRoutine(SetButtonToSameWidths());
    }

    /// <summary>The captions have their widths after a frame.</summary>
    private IEnumerator SetButtonToSameWidths()
    {
        yield return null;
        SetAllButtonSizes(GetLargestButtonSize());
    }
}
