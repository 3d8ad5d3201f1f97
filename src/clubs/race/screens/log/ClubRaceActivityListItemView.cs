/// <summary>One line of a club's log: who did what, when, and what it met.</summary>
public class ClubRaceActivityListItemView : Component
{
    public GameObject? encounterImgNormal;
    public GameObject? encounterImgHazard;
    public GameObject? normalGrp;
    public Image? hazardGrp;
    public Image? hazardImg;
    public UserPortraitUIController? portrait;
    public Label? timestamp;
    public Label? messageTxt;

    public IClubRaceActivity? Activity { get; private set; }

    public void Setup(string clubName, IClubRaceActivity activity)
    {
        Activity = activity;
        // Both encounter images follow the same flag. Normal or hazard is decided by the two
        // groups below, of which exactly one is on.
        encounterImgNormal!.SetActive(activity.WithEncounter);
        encounterImgHazard!.SetActive(activity.WithEncounter);
        var hasHazard = !string.IsNullOrEmpty(activity.HazardId);
        normalGrp!.SetActive(!hasHazard);
        hazardGrp!.GameObject.SetActive(hasHazard);
        // When no sprite is found, colour and picture stay as they are. An activity without a
        // hazard has its hazard group switched off anyway.
        if (Services.Of<IClubRace_CfgDB_Wrapper>().GetHazardSprite(activity.HazardId) is { } hazard)
            (hazardGrp.Color, hazardImg!.Sprite) = (hazard.bgColor, hazard.sprite);
        // The age is worked out once, at Setup, and doesn't move on while the line is shown.
        timestamp!.Text = Services.Of<ITimeUtils>().GetTimeString(CurrentTime.NowUTC() - activity.Created, null, new() { mode = TimeUtils.TimeFormatOptions.DisplayMode.Simple });
        // Tell gives null for kinds of activity that have no text, and the label is then left
        // alone.
        if (Services.Make<ClubRaceActivityText>().Tell(clubName, activity) is { } message)
            messageTxt!.Text = message;
        portrait!.SetSpriteById(activity.PicId, fbId: activity.FbId);
    }
}
