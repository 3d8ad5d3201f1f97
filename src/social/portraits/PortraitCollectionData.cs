public interface IPortraitCollectionData
{
    Sprite? DefaultSprite { get; }

    CoroutineHandle? GetSpriteById(string? picId, Action<Sprite?>? handle, string? fbId = null, object? owner = null);
}

/// <summary>Turns the id of a player's picture into the picture: one of the animals, a photo of the social network, or the same for everybody.</summary>
public class PortraitCollectionData : Component, IPortraitCollectionData
{
    public const string KEY_NEW_PORTRAIT = "key_new_portrait";
    public const string DefaultPicId = "default";
    public const string FacebookPicId = "facebook";
    public const string GoldPortaitSuffix = "_gold";

    [OptionalReference]
    public PortraitUrlToUIImage? imgDownloader;
    public Sprite? frameSprite;
    public Sprite? framePhotoSprite;
    public Sprite? defaultSprite;

    [OptionalReference]
    public Material? defaultMaterial;

    [OptionalReference]
    public Material? goldenMaterial;

    /// <summary>A portrait's id is its picture's name.</summary>
    public Sprite[] portraitSprites = [];
    public Sprite[] defaultSprites = [];

    private readonly Dictionary<string, Sprite> idToPortraitDict = [];
    private readonly Dictionary<Sprite, string> portraitToIdDict = [];

    public static PortraitCollectionData? Inst { get; private set; }

    public Sprite? DefaultSprite => defaultSprite;

    public static bool CheckHasInst_NoCreate() => Inst.Exists();

    /// <summary>Whoever has a photo hears twice: of the default picture, and of the photo when it comes.</summary>
    /// <param name="owner">As long as it exists, the photo is kept for it.</param>
    public CoroutineHandle? GetSpriteById(string? picId, Action<Sprite?>? handle, string? fbId = null, object? owner = null)
    {
        var isPhoto = string.IsNullOrEmpty(picId) ? !string.IsNullOrEmpty(fbId) : picId == FacebookPicId;
        handle?.Invoke(isPhoto ? defaultSprite : GetSpriteFromId(picId));
        return isPhoto ? imgDownloader.OrNull()?.GetSprite(Services.Of<IFacebookService>().Utils.GetProfileImgUrl(fbId, "square"), photo => handle?.Invoke(photo), null, owner) : null;
    }

    public Sprite? GetSpriteFromId(string? id) => id != null && idToPortraitDict.TryGetValue(id, out var portrait) ? portrait : defaultSprite;

    public bool HasSprite(Sprite? sprite) => sprite != null && portraitToIdDict.ContainsKey(sprite);

    public string? GetIdBySprite(Sprite? sprite) => sprite switch
    {
        null => null,
        _ when sprite == defaultSprite => DefaultPicId,
        _ when portraitToIdDict.TryGetValue(sprite, out var id) => id,
        _ => HasPhoto ? FacebookPicId : null,
    };

    /// <summary>The next of the pictures that everybody may have, and after the last one the player's photo.</summary>
    public void CycleSpriteAndPicId(ref string? picId, ref Sprite? sprite)
    {
        var current = picId;
        var next = Array.FindIndex(defaultSprites, one => NameOf(one) == current) + 1;
        (picId, sprite) = next == defaultSprites.Length && HasPhoto ? (FacebookPicId, null)
            : defaultSprites[next % defaultSprites.Length] is var picture ? (NameOf(picture), picture) : default;
    }

    public bool ShouldShowNotificationBadge() => FlagInventory.Inst.GetBool(KEY_NEW_PORTRAIT, false);

    protected override void OnCreated()
    {
        Inst = Inst.OrNull() ?? this;
        foreach (var portrait in portraitSprites.Where(static one => one != null))
        {
            var id = NameOf(portrait);
            idToPortraitDict[id] = idToPortraitDict[id + GoldPortaitSuffix] = portrait;
            portraitToIdDict[portrait] = id;
        }
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private static bool HasPhoto => !string.IsNullOrEmpty(PlayerData.GetPlayerData().facebookId);

    private static string NameOf(Sprite sprite) => sprite.Name[(sprite.Name.LastIndexOf('/') + 1)..];
}

/// <summary>Serves those who may ask before the scene stands.</summary>
public sealed class PortraitCollectionDataWrapper : IPortraitCollectionData
{
    public Sprite? DefaultSprite => Ready?.DefaultSprite;

    private static PortraitCollectionData? Ready
    {
        get
        {
            if (!PortraitCollectionData.CheckHasInst_NoCreate())
                HOKU.Error("PortraitCollectionDataWrapper accessing too early!", HOKU.Topic.PORTRAIT_COLLECTION);
            return PortraitCollectionData.Inst.OrNull();
        }
    }

    public CoroutineHandle? GetSpriteById(string? picId, Action<Sprite?>? handle, string? fbId = null, object? owner = null) =>
        Ready?.GetSpriteById(picId, handle, fbId, owner);
}
