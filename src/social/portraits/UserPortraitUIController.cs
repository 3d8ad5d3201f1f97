/// <summary>Shows a player's portrait anywhere. What draws it may still have to be loaded.</summary>
public class UserPortraitUIController : Component
{
    [OptionalReference]
    public PrefabInstance? portraitIconPI;

    [OptionalReference]
    public PortraitIcon? portrait;

    [OptionalReference]
    public Label? playerName;

    private string fbid = "";
    private string uuid = "";

    /// <summary>A row of a list may show somebody else by the time that an answer comes.</summary>
    private string shownTuid = "";

    public bool IsPortraitSeaStarReady => portrait.OrNull()?.IsSeaStarAnimatorReady == true;

    /// <summary>Gives what stands in a place, or what its placeholder loads.</summary>
    public static void LoadPrefabAndCall(GameObject? obj, Action<Transform> handle)
    {
        if (!obj.Exists())
            return;
        if (obj.Transform.ChildCount > 0)
            handle(obj.Transform.GetChild(0));
        else
            obj.GetComponent<PrefabInstance>().OrNull()?.Instantiate(made =>
            {
                if (made.Exists())
                    handle(made);
            });
    }

    public static void SetSpriteWithGO(GameObject? obj, Sprite? spr, string? picId, bool withAnim = false, bool isRaycast = true, bool addStroke = false,
        bool enableCrown = false, bool enableSeaStar = false) => LoadPrefabAndCall(obj, made =>
        made.GetComponent<UserPortraitUIController>()?.SetSprite(spr, picId, withAnim, isRaycast, addStroke, enableCrown, enableSeaStar));

    public static void SetSpriteWithGO(GameObject? obj, string url) =>
        LoadPrefabAndCall(obj, made => made.GetComponent<UserPortraitUIController>()?.DownloadImage(url));

    public void SetSprite(Sprite? sprite, string? picId, bool withAnim = false, bool isRaycast = true, bool addStroke = false, bool enableCrown = false,
        bool enableSeaStar = false)
    {
        Clear();
        WithIcon(icon =>
        {
            icon.Initialize(picId, sprite, withAnim, isRaycast, addStroke);
            icon.PlayAnimation(withAnim ? "userPortrait_show" : "userPortrait_idle");
            icon.EnableCrown(enableCrown);
            icon.SetSeaStarActive(enableSeaStar);
        });
    }

    public CoroutineHandle? SetSpriteById(string? picId, bool withAnim = false, bool isRaycast = true, string? fbId = null, bool enableCrown = false,
        bool enableSeaStar = false) => PortraitCollectionData.Inst.OrNull()?.GetSpriteById(picId, sprite =>
    {
        if (this.Exists())
            SetSprite(sprite, picId, withAnim, isRaycast, false, enableCrown, enableSeaStar);
    }, fbId, this);

    /// <summary>Shows the picture that the player wears today. Until it is known, and if it never is, the one that everybody has.</summary>
    /// <param name="hasCrown">Whether the best of last week's club wear one here.</param>
    public void SetPortraitByTuid(string tuid, bool hasCrown = false, bool enableSeaStar = false)
    {
        SetSprite(PortraitCollectionData.Inst.OrNull()?.DefaultSprite, "");
        var player = PlayerData.GetPlayerData();
        shownTuid = tuid;
        if (tuid == player.userId)
            SetSpriteById(player.picId, fbId: player.facebookId, enableCrown: hasCrown && IsMvp(player.clubMVPPlayerData), enableSeaStar: enableSeaStar);
        else
            ProfilePageNetwork.Inst.GetInfoByPlayerId(tuid, model =>
            {
                if (model != null && this.Exists() && shownTuid == tuid)
                    SetSpriteById(model.picId, fbId: model.facebookId, enableCrown: hasCrown && IsMvp(model.clubMVPPlayerData), enableSeaStar: enableSeaStar);
            });

        static bool IsMvp(ClubMVPPlayerData? title) => Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(title);
    }

    public void DownloadImage(string url)
    {
        Clear();
        WithIcon(icon => icon.DownloadImage(url));
    }

    public Sprite? GetSprite() => portrait.OrNull()?.Sprite;

    public string? GetPicId() => portrait.OrNull()?.ImageId;

    public void Clear()
    {
        if (this.Exists())
            portrait.OrNull()?.Clear();
    }

    public void PlayAnimation(string animState) => WithIcon(icon => icon.PlayAnimation(animState));

    public void InitializePortraitSprite(Sprite? sprite, string? picId, bool withAnim, bool isRaycast, bool addStroke, string? fbid, string? uuid, bool enableCrown)
    {
        if (portrait.Exists())
            SetSprite(sprite, picId, withAnim, isRaycast, addStroke, enableCrown);
        (this.fbid, this.uuid) = (string.IsNullOrEmpty(fbid) ? this.fbid : fbid, string.IsNullOrEmpty(uuid) ? this.uuid : uuid);
    }

    public void OnPortraitClick()
    {
        var canvas = playerName.OrNull()?.GameObject.GetComponentInParent<Canvas>(true);
        var wish = PlayerProfileShowCfg.Of(fbid, uuid, PlayerProfileSource.ClubMemberEntryV2);
        (wish.sortingLayerName, wish.sortingOrder) = (canvas?.SortingLayer ?? "", (canvas?.SortingOrder ?? 0) + 1);
        PlayerProfileSpawner.SpawnProfile(wish);
    }

    public CoroutineHandle? PlaySeaStarShow() => portrait.OrNull()?.PlaySeaStarShow();

    private void WithIcon(Action<PortraitIcon> work)
    {
        if (!this.Exists())
            return;
        if (portrait.Exists())
            work(portrait);
        else
            LoadPrefabAndCall(portraitIconPI.OrNull()?.GameObject, made =>
            {
                portrait = made.GetComponent<PortraitIcon>();
                if (portrait.Exists())
                    work(portrait);
            });
    }
}
