/// <summary>A member in the season's list.</summary>
public class ClubSeasonalEventLeaderboardPlayerListItemData : LeaderboardV2ListItemData
{
    public bool ContributedToday { get; init; }

    public bool IsCurrentSeaStar { get; init; }

    public string ClubRoleAndSeaStarText { get; init; } = "";

    /// <summary>Below the last who wins a star.</summary>
    public (string Words, Color Color)? Divider { get; set; }
}

/// <summary>What the season's list adds to a row of places.</summary>
public class ClubSeasonalEventLeaderboardPlayerListItemView : Component
{
    public Label? RoleAndSeaStarText;
    public GameObject? contributionCheckMark;
    public GameObject? seaStar;
    public GameObject? SeaStarDivider;
    public Label? DividerText;
    public Image? DividerImage;
    public LeaderboardPlayerBubbleLauncher? BubbleLauncher;
    public BetterButton? ListItemButton;

    private ClubSeasonalEventLeaderboardPlayerListItemData? data;

    public void Fill(ClubSeasonalEventLeaderboardPlayerListItemData shown)
    {
        data = shown;
        RoleAndSeaStarText!.Text = shown.ClubRoleAndSeaStarText;
        contributionCheckMark!.SetActive(shown.ContributedToday);
        seaStar!.SetActive(shown.IsCurrentSeaStar);
        ListItemButton!.Interactable = !shown.IsMyPlayer;
        SeaStarDivider!.SetActive(shown.Divider != null);
        if (shown.Divider is var (words, color))
            (DividerText!.Text, DividerImage!.Color) = (words, color);
    }

    /// <summary>Wired to the row. Without friends there is nothing to say about others.</summary>
    public void OnClick()
    {
        if (data != null && FriendCenterFeatureConfig.Inst is { } friends && friends.ShouldShowUI() && friends.IsUnlocked())
            BubbleLauncher!.LaunchBubble(data);
    }
}
