public interface IProfilePageData
{
    string DefaultGuestName { get; }
}

/// <summary>What players are called. Who has no name is a guest.</summary>
public class ProfilePageData : Component, IProfilePageData
{
    public const string DefaultPicId = PortraitCollectionData.DefaultPicId;
    public const string FacebookPicId = PortraitCollectionData.FacebookPicId;
    private const int NoPicture = -500;

    [OptionalReference]
    public UrlToUIImage? urlImage;
    public Sprite? defaultSprite;
    public ProfilePic[] pics = [];

    [OptionalReference]
    public Material? originalMaterial;

    [OptionalReference]
    public Material? fbPicMaterial;

    private IFacebookService? facebook;
    private Sprite? _facebookSprite;
    private string? _facebookName;

    public static ProfilePageData? Inst => Sole<ProfilePageData>.Inst;

    public static string GuestName => Text.Inst?.TranslateWithFallback("guest", "Guest") ?? "Guest";

    public string defaultGuestName => GuestName;

    public string DefaultGuestName => GuestName;

    public Sprite? DefaultProfileSprite => pics[0].sprite;

    /// <summary>Null until the photo has come.</summary>
    public Sprite? FacebookSprite
    {
        get
        {
            if (_facebookSprite == null)
                PrefetchOrGetFacebookPic(null);
            return _facebookSprite;
        }
    }

    public static void GetPlayerModelByTuid(string tuid, Action<PlayerModel?>? handle, bool cacheBust = false) =>
        ProfilePageNetwork.Inst.GetInfoByPlayerId(tuid, handle, cacheBust);

    public static void GetPlayerModelByFbID(string[]? fbIds, Action<PlayerModel[]?>? handler)
    {
        if (fbIds == null)
        {
            handler?.Invoke(null);
            return;
        }
        Services.Of<IIntegratedNetwork>().Api<lorvane.player.facebook.friends>().Get(fbIds).Call(reply =>
        {
            if (!reply.Success)
                Services.Of<IGenericDialogManager>().Alert("general_club_error_title_label", ClubsText.NO_INTERNET_MSG);
            handler?.Invoke(reply.Success ? reply.response : null);
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }

    /// <summary>The handler hears nothing of a player whom nobody knows.</summary>
    /// <param name="failsafeToPlayersOwnName">Without a usable id the player himself is meant.</param>
    public void GetPlayerName(Action<string>? handle, string? fbId, string? uuid, bool cacheBust = false, bool failsafeToPlayersOwnName = true)
    {
        var isOwn = uuid == PlayerData.GetPlayerData().userId;
        if (uuid != null && !isOwn)
            GetNameByUserId(handle, uuid, cacheBust);
        else if (uuid == null && fbId is { Length: > 0 } && facebook?.SafeUserId is { Length: > 0 } own && own != fbId)
            ProfilePageNetwork.Inst.GetFriendsinfo(known => handle?.Invoke(NameOf(known?.GetValueOrDefault(fbId))), fbId);
        else if (isOwn || failsafeToPlayersOwnName)
            GetMyName(handle);
        else
            HOKU.Error("GetPlayerName retuning empty name, could not find name from uuid nor fbId", HOKU.Topic.PROFILE_PAGE, fbId);
    }

    public void PrefetchOrGetFacebookPic(Action<Sprite?>? handle)
    {
        if (_facebookSprite != null || PlayerData.GetPlayerData().facebookId is not { Length: > 0 } id)
        {
            handle?.Invoke(_facebookSprite);
            return;
        }
        urlImage.OrNull()?.GetSprite(facebook?.Utils.GetProfileImgUrl(id, "square"), photo =>
        {
            _facebookSprite = photo;
            handle?.Invoke(photo);
            var player = PlayerData.GetPlayerData();
            if (string.IsNullOrEmpty(player.picId))
                player.picId = FacebookPicId;
        }, null, this);
    }

    /// <summary>Whoever hasn't chosen a name is called a guest, in the language that he had then.</summary>
    public static bool IsGuestName(string? name) => string.IsNullOrEmpty(name) || name == GuestName
        || Text.Inst.Dict.GetValueOrDefault("guest") is { } guest && (name == guest.English || name == guest.French || name == guest.German || name == guest.Italian || name == guest.Spanish);

    public int IndexOf(Sprite? sprite) => sprite == null ? NoPicture : Array.FindIndex(pics, one => one.sprite == sprite);

    /// <summary>Photos are drawn in another way than the game's own pictures.</summary>
    public Material? GetMaterial(Sprite? sprite) => sprite != null && (sprite == defaultSprite || IndexOf(sprite) >= 0) ? originalMaterial : fbPicMaterial;

    protected override void OnCreated()
    {
        if (Sole<ProfilePageData>.Claim(this))
            facebook = Locator.Inst.GetRequiredService<IFacebookService>();
    }

    protected override void OnDestroyed() => Sole<ProfilePageData>.Leave(this);

    private static string NameOf(PlayerModel? player) => player?.playerName is { Length: > 0 } name ? name : GuestName;

    private void GetNameByUserId(Action<string>? handle, string uuid, bool cacheBust) => ProfilePageNetwork.Inst.GetInfoByPlayerId(uuid, player =>
    {
        if (player is { playerName: null or "", facebookId.Length: > 0 })
            GetPlayerName(handle, player.facebookId, null);
        else if (player != null)
            handle?.Invoke(NameOf(player));
    }, cacheBust);

    /// <summary>A player without a name keeps the one that he is given here.</summary>
    private void GetMyName(Action<string>? handle)
    {
        var player = PlayerData.GetPlayerData();
        if (player.playerName is { Length: > 0 } name)
            handle?.Invoke(name);
        else if (facebook is { IsLoggedIn: true })
            PrefetchOrGetFacebookName(first => handle?.Invoke(first ?? GuestName));
        else
            handle?.Invoke(player.playerName = GuestName);
    }

    private void PrefetchOrGetFacebookName(Action<string?>? handle)
    {
        var player = PlayerData.GetPlayerData();
        if (_facebookName == null && !string.IsNullOrEmpty(player.facebookId) && facebook is { IsLoggedIn: true, me: { } me })
        {
            _facebookName = me.firstName is { Length: > 0 } first ? first : me.name.Split(' ')[0];
            if (string.IsNullOrEmpty(player.playerName) && !string.IsNullOrWhiteSpace(_facebookName))
                player.playerName = _facebookName;
        }
        handle?.Invoke(_facebookName);
    }

    /// <summary>One of the pictures that everybody may have.</summary>
    [Serializable]
    public class ProfilePic
    {
        public string id = "";
        public Sprite? sprite;
    }
}

/// <summary>Serves those who may ask before the scene stands.</summary>
public sealed class ProfilePageDataWrapper : IProfilePageData
{
    public string DefaultGuestName
    {
        get
        {
            if (!ProfilePageData.Inst.Exists())
                HOKU.Error("ProfilePageDataWrapper accessing too early!", HOKU.Topic.PROFILE_PAGE);
            return ProfilePageData.GuestName;
        }
    }
}
