/*
 * Fills a rival's bubble with his name, travel points and attack progress, then shows it for a set
 * time. ShowInfoBubble writes the texts first and then starts ShowForAWhile, which switches the
 * container on and, after the wait, off again. The handle of that sequence is kept between calls.
 */
using System.Collections;

public interface IClubRaceOtherBoatInfoBubbleView
{
    void ShowInfoBubble(ClubRaceClub club);
}

/// <summary>How far a rival has come, and how soon he strikes.</summary>
public sealed class ClubRaceOtherBoatInfoBubbleView : Component, IClubRaceOtherBoatInfoBubbleView
{
    public GameObject container = null!;
    public Label clubNameText = null!;
    public Label totalTravelPointsText = null!;
    public GameObject attackInfoContainer = null!;
    public Label attackInfoText = null!;
    public float timeToShowBubbleInfoInSeconds = 2;

    private CoroutineHandle? _showInfoBubbleCoro;

    public void ShowInfoBubble(ClubRaceClub club)
    {
        var race = Services.Of<IClubRaceSolitaireGameUIManager>();
        clubNameText.Text = club.clubName;
        totalTravelPointsText.Text = Text.Inst.Count("cr_travel_points_earned", race.BoatTotalTravelPoints(club));
        // A missing race, track or attack info counts as 0 points needed, which hides the attack
        // part below.
        var needed = race.GetClubRace()?.clubRaceTrack?.attackInfo?.attackPointsRequiredToDamageABoat ?? 0;
        attackInfoText.Text = string.Format(Text.Inst.TranslateIfContains("cr_attack_points_trigger_attack"), club.attackPoints, needed);
        attackInfoContainer.SetActive(needed > 0);
        UpdateMgr.Inst.StartSequence(ref _showInfoBubbleCoro, GameObject, ShowForAWhile());
    }

    private IEnumerator ShowForAWhile()
    {
        container.SetActive(true);
        // The wait in seconds, 2 unless the component is set otherwise.
        yield return timeToShowBubbleInfoInSeconds;
        container.SetActive(false);
    }
}
