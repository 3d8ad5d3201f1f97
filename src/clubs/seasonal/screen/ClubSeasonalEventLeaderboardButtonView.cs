/// <summary>Leads to the list of those who have brought most.</summary>
public class ClubSeasonalEventLeaderboardButtonView : Component
{
    public BetterButton? betterButton;

    private static IClubSeasonalEventManager Manager => Services.Of<IClubSeasonalEventManager>();

    public void MainViewShown() => GameObject.SetActive(Manager.IsLeaderboardEnabled());

    /// <summary>Wired to the button.</summary>
    public void OnClicked()
    {
        Manager.DismissToolTipForProgressingNode();
        Manager.ShowLeaderboardView();
    }
}
