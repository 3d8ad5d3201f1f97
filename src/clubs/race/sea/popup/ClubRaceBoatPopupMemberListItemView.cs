/// <summary>A member who sails along.</summary>
public sealed class ClubRaceBoatPopupMemberListItemView : Component, IClubRaceMemberListItemView
{
    /// <summary>Lies over those who haven't qualified.</summary>
    public GameObject greyOverlay = null!;
    public Label rankTxt = null!;
    public Label playerNameTxt = null!;
    public Image image = null!;
    public Label scoreTxt = null!;
    public Label shieldScoreTxt = null!;
    public GameObject attackScoreContainer = null!;
    public Label attackScoreTxt = null!;

    /// <summary>
    /// The overlay depends on the qualified flag alone; rank and points are shown either way.
    /// </summary>
    public void Init(string playerName, string picId, string fbId, float travelPoints, float defensePoints, int rank, bool qualified, float attackPoints)
    {
        greyOverlay.SetActive(!qualified);
        rankTxt.Text = $"{rank}";
        scoreTxt.Text = Points("cr_travel_points_earned", travelPoints);
        shieldScoreTxt.Text = Points("cr_defense_points_earned", defensePoints);
        // An empty name is replaced by the guest name, or by nothing while the profile data isn't
        // there.
        playerNameTxt.Text = playerName.Length > 0 ? playerName : ProfilePageData.Inst.OrNull()?.defaultGuestName ?? "";
        // The portrait comes through a callback, so the image is checked again when it arrives;
        // the row may be gone by then.
        PortraitCollectionData.Inst.OrNull()?.GetSpriteById(picId, sprite => image.OrNull()?.Sprite = sprite, fbId, this);
        attackScoreContainer.SetActive(Services.Of<IClubRaceDataService>().AttackAndRepairFeaturesEnabled());
        // Filled even when its container is switched off, which does no more than hide it.
        attackScoreTxt.Text = Points("cr_attack_points_earned", attackPoints);
    }

    /// <summary>
    /// The cast drops the fraction, so 12.9 points read as 12.
    /// </summary>
    private static string Points(string key, float points) => Text.Inst.Count(key, (int)points);
}
