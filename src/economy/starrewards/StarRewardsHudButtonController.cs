[GameService]
public interface IStarRewardsHudButtonController;

[NotBuilt]
public partial class StarRewardsHudButtonController : Component
{
    public BetterButton? hudButton;

    public static StarRewardsHudButtonController? Inst { get; protected set; }

    public static bool ShouldPlayRewardAnim { get; set; }

    public bool IsShowing => false;

    public void Hide()
    {
    }

    public void TryShow()
    {
    }

    public CoroutineHandle? PlayStarAnimation() => null;

    public void ShowFTUE()
    {
    }
}
