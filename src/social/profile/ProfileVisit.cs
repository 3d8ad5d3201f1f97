using System.Collections;

/// <summary>One look at somebody's profile. What was asked for comes when it has arrived, unless the screen shows the next one by then.</summary>
public sealed class ProfileVisit(Component screen)
{
    private int visit;
    private bool fetchingPlayerPicId;

    /// <summary>None for the player himself.</summary>
    public PlayerProfileShowCfg? Who { get; private set; }

    public string? PicId { get; private set; } = "";

    public bool IsFetchingPlayerName { get; private set; }

    public bool IsOwn => Who is not { playerProfileType: PlayerProfileType.OTHER_PROFILE };

    public void Begin(PlayerProfileShowCfg? who) => (Who, PicId, visit) = (who, "", visit + 1);

    public void ShowPortrait(GameObject place)
    {
        fetchingPlayerPicId = true;
        if (IsOwn)
        {
            var player = PlayerData.GetPlayerData();
            var isMvp = Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(player.clubMVPPlayerData);
            PortraitCollectionData.Inst.OrNull()?.GetSpriteById(player.picId, Current<Sprite?>(sprite => SetPortrait(player.picId, sprite, isMvp)), player.facebookId, screen);
        }
        else
        {
            var shown = Current<(string? Id, Sprite? Sprite, bool IsMvp)>(found => SetPortrait(found.Id, found.Sprite, found.IsMvp));
            new PlayerProfileOtherPlayers().GetOtherPlayerPicInfoAndClubMVPStatus(Who!.userId, Who.fbId, (id, sprite, isMvp) => shown((id, sprite, isMvp)));
        }

        void SetPortrait(string? id, Sprite? sprite, bool isMvp)
        {
            (PicId, fetchingPlayerPicId) = (id, false);
            place.SetActive(true);
            UserPortraitUIController.SetSpriteWithGO(place, sprite, id, true, false, false, isMvp);
        }
    }

    public void ShowName(InputField? field)
    {
        IsFetchingPlayerName = true;
        var player = PlayerData.GetPlayerData();
        ProfilePageData.Inst.OrNull()?.GetPlayerName(Current<string>(name =>
        {
            IsFetchingPlayerName = false;
            field?.SetTextWithoutNotice(name);
        }), IsOwn ? player.facebookId : Who!.fbId, IsOwn ? player.userId : Who!.userId);
    }

    /// <summary>Calls nobody for somebody without a club.</summary>
    public void FindClub(Action<ClubModel> show) =>
        PlayerProfileClubInfo.GetPlayerClubInfoAsync(IsOwn ? PlayerData.GetPlayerData().userId : Who!.userId, IsOwn ? null : Who!.fbId, Current<ClubModel?>(club =>
        {
            if (club != null)
                show(club);
        }));

    /// <summary>Somebody else's record. It tells how far he is.</summary>
    public void FindRecord(Action<PlayerModel> show)
    {
        var shown = Current<PlayerModel?>(player =>
        {
            if (player != null)
                show(player);
        });
        if (Who is { userId: { Length: > 0 } userId })
            ProfilePageNetwork.Inst.GetInfoByPlayerId(userId, shown, true);
        else if (Who is { fbId: { Length: > 0 } fbId })
            ProfilePageNetwork.Inst.GetFriendsinfo(known => shown(known?.GetValueOrDefault(fbId)), fbId);
    }

    /// <summary>It needs name and picture of the new friend.</summary>
    public void ShowFriendButton(GameObject? place, FriendCenterProfileButtonView? button, InputField? name)
    {
        UpdateMgr.Inst.StartSequence(screen.GameObject, Wait());

        IEnumerator Wait()
        {
            while (IsFetchingPlayerName || fetchingPlayerPicId)
                yield return null;
            place?.SetActive(button.Exists());
            button.OrNull()?.Init(new DatastoreFriendProfileModel { playerId = Who?.userId ?? "", fbId = Who?.fbId, picId = PicId, displayName = name?.Text ?? "" });
        }
    }

    public Action<T> Current<T>(Action<T> show)
    {
        var asked = visit;
        return answer =>
        {
            if (screen.Exists() && asked == visit)
                show(answer);
        };
    }
}
