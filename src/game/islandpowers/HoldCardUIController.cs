/// <summary>Puts the top waste card aside and takes it back.</summary>
public class HoldCardUIController : WasteButton
{
    public Label? holdText;

    public bool IsShowing => btn.Exists() && btn.GameObject.ActiveSelf;

    protected override string AnalyticsAction => "hold_card";

    protected override BenefitType Benefit => BenefitType.HOLD_CARD;

    public override void Show(Vector3 holdPilePos)
    {
        base.Show(holdPilePos);
        // Translates what the label holds at the moment, so a later Show starts from the result of
        // the one before.
        holdText?.Text = Text.Inst.TranslateIfContains(holdText.Text);
    }

    public void OnButtonClicked()
    {
        // While the wild card moves, the tap does nothing at all; Tap would at least play its
        // sound.
        if (Lorvane.activeWildCard is not { isMoving: true })
            Tap(static game => game.HoldCard(), new HoldCardLevelEventParams());
    }
}
