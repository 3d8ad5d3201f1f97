/// <summary>A rival tells for a moment how far he is when he is touched.</summary>
public sealed class ClubRaceOtherBoatView : ClubRaceBoatView
{
    public ClubRaceOtherBoatInfoBubbleView otherBoatInfoBubbleView = null!;
    public ClubRaceBoatColours colours = null!;

    public override void OnClickBoat()
    {
        base.OnClickBoat();
        if (UiManager.GetClubById(ClubId) is not { } club)
            return;
        clubNameText.Text = club.clubName;
        otherBoatInfoBubbleView.ShowInfoBubble(club);
        Services.Of<IClubRaceAnalytics>().ShowOpponentPopup(UiManager.GetClubRace()?.eventId ?? "", ClubId, UiManager.GetClubRank(club), (int)club.travelPoints);
    }

    protected override void OnRefresh() => colours.Paint(ClubId);
}
