using System.Collections;

/// <summary>Holds the place of a button and builds it once the scene runs.</summary>
public class BetterButtonComponent : Component
{
    public BetterButtonConfig? buttonConfig;

    [NotStored]
    public BetterButtonView? view;

    private bool setupComplete;

    public bool ConfigIsValid() => buttonConfig != null;

    public bool SetupComplete() => setupComplete;

    public BetterButtonView InstantiatePrefab(BetterButtonConfig buttonConfig) =>
        Instantiate(buttonConfig.betterButtonPrefab!, Transform).GetComponent<BetterButtonView>()!;

    public float ButtonWidth() => view!.ButtonWidth();

    public void SetButtonWidth(float width) => view!.SetButtonWidth(width);

    public void ChangeTextBasedUponLocalizationKey(string localizationKey) => view!.ChangeTextBasedUponLocalizationKey(localizationKey);

    public void ChangeTextNoFormatting(string newText) => view!.ChangeTextNoFormatting(newText);

    protected override void OnFirstStep() => StartRoutine(SetUp());

    private IEnumerator SetUp()
    {
        yield return null;
        if (setupComplete)
            yield break;
        if (!ConfigIsValid())
        {
            HOKU.Error("BetterButtonComponent is invalid", HOKU.Topic.MISC);
            yield break;
        }
        view = InstantiatePrefab(buttonConfig!);
        view.Setup(buttonConfig!);
        setupComplete = true;
    }
}
