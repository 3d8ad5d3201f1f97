/// <summary>Swaps the tops of the two waste piles: each has its own touch area.</summary>
public class DoubleWasteUIController : WasteButton
{
    protected override string AnalyticsAction => "double_waste";

    protected override BenefitType Benefit => BenefitType.DOUBLE_WASTE;

    public void OnButtonClicked(bool leftTapped) => Tap(game => game.DoubleWasteSwap(leftTapped), new WasteSwapLevelEventParams());
}
