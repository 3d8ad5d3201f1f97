// What the profile shows, each part as soon as it has come.
public partial class PlayerProfileView
{
    private void ShowOwnProfile(PlayerData player)
    {
        ShowPortrait(player.picId, player.facebookId, Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(player.clubMVPPlayerData));
        ShowName(player.facebookId, player.userId);
        ShowClubOf(player.userId, null);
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

    private void ShowOtherProfile(string? userId, string? fbId)
    {
        fetchingPlayerPicId = true;
        new PlayerProfileOtherPlayers().GetOtherPlayerPicInfoAndClubMVPStatus(userId, fbId, Current<string?, Sprite?, bool>((id, sprite, isMvp) => SetPortrait(id, sprite, isMvp)));
        ShowName(fbId, userId);
        ShowClubOf(userId, fbId);
        if (!string.IsNullOrEmpty(userId))
            ProfilePageNetwork.Inst.GetInfoByPlayerId(userId, Current<PlayerModel?>(ShowProgressOf), true);
        else if (!string.IsNullOrEmpty(fbId))
            ProfilePageNetwork.Inst.GetFriendsinfo(Current<Dictionary<string, PlayerModel>?>(known => ShowProgressOf(known?.GetValueOrDefault(fbId))), fbId);
        portraitBtnText?.Text = Text.Inst.TranslateIfContains("VIEW_PORTRAITS");
        playerProfileStatsView?.LoadEventStats(userId);
    }

    private void ShowProgressOf(PlayerModel? player)
    {
        if (player == null)
            return;
        var progress = Services.Make<PlayerProfileOtherPlayerProgressController>();
        ShowCount(goldStarSection, goldStarCount, progress.GetGoldStarProgress(player));
        ShowMvp(progress.GetMVPProgress(player));
        progress.GetRedStarProgressAsync(player, Current<string>(stars => ShowCount(redStarSection, redStarCount, stars)));
        ShowCount(zudizazStarSection, zudizazStarCount, progress.ZudizazsStarProgress(player));
        (worldName!.Text, levelNumber!.Text) = progress.WorldProgress(player);
    }

    private void ShowPortrait(string? id, string? fbId, bool isMvp)
    {
        fetchingPlayerPicId = true;
        PortraitCollectionData.Inst.OrNull()?.GetSpriteById(id, Current<Sprite?>(sprite => SetPortrait(id, sprite, isMvp)), fbId, this);
    }

    private void SetPortrait(string? id, Sprite? sprite, bool isMvp)
    {
        (picId, fetchingPlayerPicId) = (id, false);
        protraitBtnRoot!.SetActive(true);
        UserPortraitUIController.SetSpriteWithGO(protraitBtnRoot, sprite, id, true, false, false, isMvp);
    }

    private void ShowName(string? fbId, string? userId)
    {
        fetchingPlayerName = true;
        ProfilePageData.Inst.OrNull()?.GetPlayerName(Current<string>(name =>
        {
            fetchingPlayerName = false;
            nameInputField?.SetTextWithoutNotice(name);
        }), fbId, userId);
    }

    private void ShowClubOf(string? userId, string? fbId) => PlayerProfileClubInfo.GetPlayerClubInfoAsync(userId, fbId, Current<ClubModel?>(club =>
    {
        if (club == null)
            return;
        clubName?.Text = club.name;
        clubImage?.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        clubImage?.GameObject.SetActive(clubImage.Sprite != null);
    }));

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

    private Action<T> Current<T>(Action<T> show)
    {
        var asked = visit;
        return answer =>
        {
            if (this.Exists() && asked == visit)
                show(answer);
        };
    }

    private Action<T1, T2, T3> Current<T1, T2, T3>(Action<T1, T2, T3> show)
    {
        var shown = Current<(T1, T2, T3)>(answer => show(answer.Item1, answer.Item2, answer.Item3));
        return (one, two, three) => shown((one, two, three));
    }

}
