/// <summary>One kind of shield: how many the club has, or how far the next one is.</summary>
public partial class ClubRaceGameTypeProgressHUDShieldView : ClubRaceGameTypeProgressHUDView
{
    [OptionalReference]
    public Label? ShieldCount;

    [OptionalReference]
    public Label? ShieldName;

    [OptionalReference]
    public Label? ShieldDescription;

    /// <summary>Shown while the club has one.</summary>
    public GameObject ShieldEquippedGO = null!;
    public Image ShieldImage = null!;

    protected ClubRaceClubShield? shield;
    protected ClubRacePreGameHUDShieldsView? parentView;

    protected static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    private static IClubRace_CfgDB_Wrapper Config => Services.Of<IClubRace_CfgDB_Wrapper>();

    /// <param name="parentView">The list that it is chosen from; none elsewhere.</param>
    public void Init(ClubRacePreGameHUDShieldsView? parentView, ClubRaceClubShield shield, float delay)
    {
        (this.parentView, this.shield) = (parentView, shield);
        // Out of stock means the inherited three-argument Init shows the points gathered for the
        // next shield, as in 30/120. With one in stock there is nothing to gather for, so the
        // other branch fills the bar and takes the numbers away.
        if (shield.IsOutOfStock)
            Init((int)Race.PointsTowardsNextShield(shield), (int)Race.PointsRequiredForNextShield(shield), delay);
        else
        {
            meterControl.SetProgressAnim(1, delay);
            ShieldEquippedGO.SetActive(true);
            meterText.GameObject.SetActive(false);
        }
        Describe(shield);
    }

    /// <summary>
    /// Shared with the boat popup's shield, which sets its own meter and then calls this. The three
    /// labels are optional, so a layout may leave out any of them.
    /// </summary>
    protected void Describe(ClubRaceClubShield shield)
    {
        ShieldName.OrNull()?.Text = Race.GetLocalizedShieldName(shield.shieldId);
        ShieldCount.OrNull()?.Text = $"{shield.count}";
        ShieldDescription.OrNull()?.Text = Race.GetLocalizedShieldDesc(shield.shieldId);
        ShieldImage.ShowIfAny(GetShieldImage(shield));
        // The picture's object stays off when neither the shield's own sprite nor the default one
        // was found, so no empty frame shows.
        ShieldImage.GameObject.SetActive(ShieldImage.Sprite.Exists());
    }

    /// <summary>
    /// Looks up the sprite by shield id. A missing entry is logged and the configured default takes
    /// its place, which may itself be null.
    /// </summary>
    private static Sprite? GetShieldImage(ClubRaceClubShield shield)
    {
        if (Config.GetShieldSprite(shield.shieldId)?.sprite is { } sprite)
            return sprite;
        HOKU.Error("GetShieldImage does not have an image map for hazard type", HOKU.Topic.CLUB_RACE, shield.shieldId);
        return Config.GetDefaultShieldSprite()?.sprite;
    }
}
