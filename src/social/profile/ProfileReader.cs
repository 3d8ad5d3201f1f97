using System.Collections;

/// <summary>What a screen shows of a player, each part as soon as it has come.</summary>
public interface IProfileSheet
{
    /// <param name="isMvp">He wears a crown.</param>
    void ShowPortrait(string? picId, Sprite? sprite, bool isMvp);

    void ShowName(string name);

    void ShowClub(ClubModel club);

    void ShowProgress(ProfileProgress progress);

    /// <param name="stars">Empty for who takes part in no league.</param>
    void ShowRedStars(string stars);
}

/// <summary>How far a player is, in words. Empty ones mean that there is nothing to show.</summary>
public sealed record ProfileProgress(string GoldStars, string TrailStars, string TimesMvp, Func<string> Island, Func<(string World, string Level)> Place);

/// <summary>Gathers what is known of a player. Answers for one who was asked for before come too late, and are dropped.</summary>
/// <param name="unanswered">The backend couldn't be reached.</param>
public sealed class ProfileReader(Component view, IProfileSheet sheet, Action? unanswered = null)
{
    private int visit;
    private string? name;
    private bool hasPicture;

    /// <summary>The picture that is shown.</summary>
    public string? PicId { get; private set; }

    /// <param name="wish">Null for the player himself.</param>
    public void Read(PlayerProfileShowCfg? wish)
    {
        visit++;
        (name, PicId, hasPicture) = (null, "", false);
        if (wish is { playerProfileType: PlayerProfileType.OTHER_PROFILE })
            ReadOther(wish.userId, wish.fbId);
        else
            ReadOwn(PlayerData.GetPlayerData());
    }

    public void ReadOwnPortrait(string? picId)
    {
        var player = PlayerData.GetPlayerData();
        var isMvp = Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(player.clubMVPPlayerData);
        PortraitCollectionData.Inst.OrNull()?.GetSpriteById(picId, Current<Sprite?>(sprite => TakePortrait(picId, sprite, isMvp)), player.facebookId, view);
    }

    /// <summary>Who invites a player as a friend needs his name and picture, too.</summary>
    public IEnumerator WaitForFriend(PlayerProfileShowCfg? wish, Action<IFriendCenterProfileModel> use)
    {
        var asked = visit;
        while (asked == visit && (name == null || !hasPicture))
            yield return null;
        if (asked == visit && view.Exists())
            use(new DatastoreFriendProfileModel { playerId = wish?.userId ?? "", fbId = wish?.fbId, picId = PicId, displayName = name! });
    }

    private void ReadOwn(PlayerData player)
    {
        ReadOwnPortrait(player.picId);
        ReadName(player.facebookId, player.userId);
        ReadClub(player.userId, null);
        var progress = Services.Make<PlayerProfilePlayerProgressController>();
        sheet.ShowProgress(new(progress.GetGoldStarProgress(), progress.ZudizazsStarProgress(), progress.GetMVPProgress(),
            () => progress.IslandProgress(player), () => progress.WorldProgress(player)));
        sheet.ShowRedStars(progress.GetRedStarProgress());
    }

    private void ReadOther(string? userId, string? fbId)
    {
        var take = Current<(string? Id, Sprite? Sprite, bool IsMvp)>(portrait => TakePortrait(portrait.Id, portrait.Sprite, portrait.IsMvp));
        new PlayerProfileOtherPlayers().GetOtherPlayerPicInfoAndClubMVPStatus(userId, fbId, (picId, sprite, isMvp) => take((picId, sprite, isMvp)));
        ReadName(fbId, userId);
        ReadClub(userId, fbId);
        if (!string.IsNullOrEmpty(userId))
            ProfilePageNetwork.Inst.GetInfoByPlayerId(userId, Current<PlayerModel?>(player =>
            {
                if (player == null)
                    unanswered?.Invoke();
                TakeProgress(player);
            }), true);
        else if (!string.IsNullOrEmpty(fbId))
            ProfilePageNetwork.Inst.GetFriendsinfo(Current<Dictionary<string, PlayerModel>?>(known => TakeProgress(known?.GetValueOrDefault(fbId))), fbId);
    }

    private void TakeProgress(PlayerModel? player)
    {
        if (player == null)
            return;
        var progress = Services.Make<PlayerProfileOtherPlayerProgressController>();
        sheet.ShowProgress(new(progress.GetGoldStarProgress(player), progress.ZudizazsStarProgress(player), progress.GetMVPProgress(player),
            () => progress.IslandProgress(player), () => progress.WorldProgress(player)));
        progress.GetRedStarProgressAsync(player, Current<string>(sheet.ShowRedStars));
    }

    private void TakePortrait(string? picId, Sprite? sprite, bool isMvp)
    {
        (PicId, hasPicture) = (picId, true);
        sheet.ShowPortrait(picId, sprite, isMvp);
    }

    private void ReadName(string? fbId, string? userId) => ProfilePageData.Inst.OrNull()?.GetPlayerName(Current<string>(known =>
    {
        name = known;
        sheet.ShowName(known);
    }), fbId, userId);

    private void ReadClub(string? userId, string? fbId) => PlayerProfileClubInfo.GetPlayerClubInfoAsync(userId, fbId, Current<ClubModel?>(club =>
    {
        if (club != null)
            sheet.ShowClub(club);
    }));

    private Action<T> Current<T>(Action<T> show)
    {
        var asked = visit;
        return answer =>
        {
            if (view.Exists() && asked == visit)
                show(answer);
        };
    }
}
