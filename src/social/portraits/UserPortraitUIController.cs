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

    public void OnPortraitClick() => PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(fbid, uuid, null,
        uuid == PlayerData.GetPlayerData().userId ? PlayerProfileType.MY_PROFILE : PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.ClubMemberEntryV2));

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
