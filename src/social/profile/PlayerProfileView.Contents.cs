// What the profile shows, each part as soon as it has come.
public partial class PlayerProfileView
{
    private void ShowOwnProfile(PlayerData player)
    {
        var progress = Services.Make<PlayerProfilePlayerProgressController>();
        ShowCount(goldStarSection, goldStarCount, progress.GetGoldStarProgress());
        ShowMvp(progress.GetMVPProgress());
        ShowCount(redStarSection, redStarCount, progress.GetRedStarProgress());
        ShowCount(zudizazStarSection, zudizazStarCount, progress.ZudizazsStarProgress());
        (worldName!.Text, levelNumber!.Text) = progress.WorldProgress(player);
        portraitNotifyGO?.SetActive(PortraitCollectionData.Inst.OrNull()?.ShouldShowNotificationBadge() == true);
        portraitBtnText?.Text = Text.Inst.TranslateIfContains("CHANGE_PORTRAIT");
        SetNameEditable(true);
        playerProfileStatsView?.LoadEventStats(player.userId);
    }

    private void ShowOtherProfile(string? userId)
    {
        visit.FindRecord(ShowProgressOf);
        portraitBtnText?.Text = Text.Inst.TranslateIfContains("VIEW_PORTRAITS");
        playerProfileStatsView?.LoadEventStats(userId);
    }

    private void ShowProgressOf(PlayerModel player)
    {
        var progress = Services.Make<PlayerProfileOtherPlayerProgressController>();
        ShowCount(goldStarSection, goldStarCount, progress.GetGoldStarProgress(player));
        ShowMvp(progress.GetMVPProgress(player));
        progress.GetRedStarProgressAsync(player, visit.Current<string>(stars => ShowCount(redStarSection, redStarCount, stars)));
        ShowCount(zudizazStarSection, zudizazStarCount, progress.ZudizazsStarProgress(player));
        (worldName!.Text, levelNumber!.Text) = progress.WorldProgress(player);
    }

    private void ShowClub(ClubModel club)
    {
        clubName?.Text = club.name;
        clubImage?.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        clubImage?.GameObject.SetActive(clubImage.Sprite != null);
    }

    private void ShowMvp(string times)
    {
        mvpCount?.Text = times;
        mvpSection?.SetActive(times != "");
    }

    private static void ShowCount(GameObject? section, Label? count, string text)
    {
        section?.SetActive(true);
        count?.Text = text == "" ? Nothing : text;
    }
}
