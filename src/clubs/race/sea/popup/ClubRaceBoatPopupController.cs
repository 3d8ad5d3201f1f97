public interface IClubRaceBoatPopupController
{
    void Show();

    void Hide();
}

/// <summary>Fills the popup of the player's boat from the race each time it opens.</summary>
public sealed class ClubRaceBoatPopupController(IClubRaceBoatPopupView view, IClubRaceSolitaireGameUIManager uiManager, IClubRaceAnalytics analytics)
    : IClubRaceBoatPopupController
{
    /// <summary>Stands for the points of somebody who doesn't sail along.</summary>
    private const int Nothing = -1;

    public void Show()
    {
        var club = uiManager.GetMyClub();
        view.CreateMembers(uiManager.GetAllMembers().Order());
        view.CreateShields(uiManager.GetClubShields());
        view.SetMyClubName(club?.clubName ?? "");
        view.SetRacePoints(uiManager.BoatTotalTravelPoints(club), uiManager.BoatTotalDefensePoints(club));
        var player = uiManager.GetParticipant();
        analytics.ShowMyBoatPopup(uiManager.GetClubRace()?.eventId ?? "", (int)(club?.travelPoints ?? 0), (int)(club?.defensePoints ?? 0),
            (int)(player?.travelPoints ?? Nothing), (int)(player?.defensePoints ?? Nothing));
    }

    public void Hide() => view.Reset();
}
