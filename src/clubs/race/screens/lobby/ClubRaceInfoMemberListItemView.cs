/*
 * Draws one row of the lobby's member list, which ClubRaceLobbyView makes from a prefab and fills
 * through the shared interface, so Init takes more values than this row displays.
 */
using System.Globalization;

/// <summary>A member before the race: with a tick once he has qualified, else grey.</summary>
public class ClubRaceInfoMemberListItemView : Component, IClubRaceMemberListItemView
{
    public GameObject? greyOverlay;
    public GameObject? checkmark;
    public Label? playerNameTxt;
    public UserPortraitUIController? image;
    public Label? scoreTxt;

    public void Init(string playerName, string picId, string fbId, float travelPoints, float defensePoints, int rank, bool qualified, float attackPoints)
    {
        greyOverlay!.SetActive(!qualified);
        checkmark!.SetActive(qualified);
        // The cast cuts off the fraction: 12.9 points are shown as 12.
        scoreTxt!.Text = Text.Inst.Count("cr_travel_points_earned", (int)travelPoints);
        // A null or empty name gives way to the guest name.
        playerNameTxt!.Text = string.IsNullOrEmpty(playerName) ? ProfilePageData.GuestName : playerName;
        image!.SetSpriteById(picId, fbId: fbId);
    }
}
