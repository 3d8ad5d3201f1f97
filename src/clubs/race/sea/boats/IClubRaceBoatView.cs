/// <summary>A club's boat on the map of the race.</summary>
public interface IClubRaceBoatView
{
    IClubRaceBoatActivityVisualFeedbackView? GetBoatActivityVisualFeedbackView { get; }

    void Init(ClubRaceClub club, IClubRaceTrackController trackController, Action? onClickCallback);

    void HideRank();

    void ShowRank();

    void SetBoatState(ClubRaceBoatState state);
}
