/// <summary>Who has played for the club today. When all places are taken, the club gets something.</summary>
public class ClubSeasonalEventDailyContributorView : Component
{
    public Label? TitleLabel;
    public Label? BonusPointsLabel;
    public Transform? DailyContributorContent;
    public GameObject? listItemTemplate;
    public GameObject? AllContributorsFinishedObject;
    public Transform? TooltipLocation;

    /// <summary>
    /// Set by Fill and passed on by PanelClicked, so the time left is asked for with the moment of
    /// this list and not that of the click.
    /// </summary>
    private DateTime timeAtInit;

    /// <summary>
    /// Asked for at each use, so a season that was there in Fill may be gone at the click; both
    /// check for null.
    /// </summary>
    private static IClubSeasonalEventSeason? Season => Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason();

    private static IClubSeasonalEventDailyContributors Contributors => Services.Of<IClubSeasonalEventDailyContributors>();

    /// <summary>The player comes first.</summary>
    public void Fill()
    {
        // Fill makes its rows anew, so without this a second call would add to the old ones. It
        // also leaves the panel empty when there is no season.
        Clear();
        timeAtInit = CurrentTime.Now();
        TitleLabel!.Text = Text.Inst.TranslateIfContains("cse_dailyContributor_title");
        if (Season is not { } season)
            return;
        BonusPointsLabel!.Text = $"+{season.DailyContributionBonusPoints}";
        var me = PlayerData.GetPlayerData().userId;
        var required = season.DailyContributionBonusMembersRequired;
        // False sorts before true, so the player's id comes first, and the stable OrderBy leaves
        // the others in their order: a, b, me becomes me, a, b.
        string[] members = [.. Contributors.DailyContributorTuids.OrderBy(id => id != me)];
        // Makes a row for each place, not for each member. With 5 places and 2 members, indexes 2
        // to 4 get null and show as free; members beyond the last place get no row.
        for (var place = 0; place < required; place++)
            Instantiate(listItemTemplate!, DailyContributorContent).GetComponent<ClubSeasonalEventDailyContributorListItemView>()!
                .Fill(members.ElementAtOrDefault(place), me);
        // Compares all members and not the rows, so more members than places also count as full.
        AllContributorsFinishedObject!.SetActive(members.Length >= required);
    }

    public void Clear()
    {
        DailyContributorContent.DestroyChildren();
        AllContributorsFinishedObject!.SetActive(false);
    }

    /// <summary>Wired to the panel.</summary>
    public void PanelClicked()
    {
        if (Season is { } season)
            InfoBubbleUIController.Inst.OrNull()?.DisplayClubSeasonalEventDailyContributorTooltip(TooltipLocation!,
                Text.Inst.TranslateIfContains("cse_dailyContributor_tooltip_title"),
                Text.Inst.TranslateIfContains("cse_dailyContributor_tooltip_body",
                    [$"{season.DailyContributionBonusPoints}", $"{season.DailyContributionBonusMembersRequired}"]),
                Contributors.GetTimeLeftThisPeriod(season, timeAtInit));
    }
}

/// <summary>A place for one of them.</summary>
public class ClubSeasonalEventDailyContributorListItemView : Component
{
    public UserPortraitUIController? UserPortrait;
    public GameObject? GenericUserImage;
    public GameObject? SelfHighlight;

    /// <param name="tuid">Null while the place is free.</param>
    public void Fill(string? tuid, string? me)
    {
        GenericUserImage!.SetActive(tuid == null);
        // Without the null test a free place would be highlighted whenever the player's own id is
        // null too.
        SelfHighlight!.SetActive(tuid != null && tuid == me);
        UserPortrait!.GameObject.SetActive(tuid != null);
        if (tuid != null)
            UserPortrait.SetPortraitByTuid(tuid);
    }
}
