/// <summary>The player's picture on the marker; it follows when the player chooses another one.</summary>
public class LevelMarkerPortrait : Component
{
    public Image? playerLevelMarkerImage;

    /// <summary>For all pictures but the golden ones.</summary>
    public Material? defaultMarkerMat;

    /// <summary>Shown with the first picture.</summary>
    public GameObject? frame;

    /// <summary>
    /// Empty until a picture has been asked for; Show reads it to choose the material.
    /// </summary>
    private string picId = "";

    private static bool IsInUse => LorvaneGlobals.Inst.OrNull()?.islandCfg is { useNewPlayerLevelMarker: true };

    public void SetPlayerPicIdIfNotAlready()
    {
        if (!IsInUse)
            return;
        // Once a picture is known, the id comes straight from the player data. Before that the
        // profile is fetched by user id, and without a user id nothing happens.
        if (picId.Length > 0)
            SetPlayerSprite(PlayerData.GetPlayerData().picId);
        else if (PlayerData.GetPlayerData().userId is { Length: > 0 } userId)
            ProfilePageData.GetPlayerModelByTuid(userId, model => SetPlayerSprite(model?.picId));
    }

    public void SetPlayerSprite(string? pId)
    {
        // The profile may arrive after this object is gone, so its existence is checked here and
        // again in Show.
        if (!IsInUse || string.IsNullOrEmpty(pId) || !this.Exists())
            return;
        // Must be set before the sprite is requested, because Show looks at this id when the
        // sprite arrives.
        picId = pId;
        PortraitCollectionData.Inst.OrNull()?.GetSpriteById(picId, Show, PlayerData.GetPlayerData().facebookId, this);
    }

    protected override void OnCreated() => PortraitCollectionTracker.OnSetPortrait += SetPlayerSprite;

    /// <summary>
    /// The event is static and would otherwise keep calling a destroyed object.
    /// </summary>
    protected override void OnDestroyed() => PortraitCollectionTracker.OnSetPortrait -= SetPlayerSprite;

    private void Show(Sprite? sprite)
    {
        if (!this.Exists() || !playerLevelMarkerImage.Exists())
            return;
        // A missing sprite leaves the former picture, material and frame as they are.
        if (!sprite.Exists())
        {
            HOKU.Error($" SetPlayerPortraitForNewMarker => Model is null for tuid {PlayerData.GetPlayerData().userId}", HOKU.Topic.MAP);
            return;
        }
        frame.OrNull()?.SetActive(true);
        playerLevelMarkerImage.Sprite = sprite;
        playerLevelMarkerImage.Material = picId.Contains("_gold", StringComparison.Ordinal)
            ? PortraitCollectionData.Inst.OrNull()?.goldenMaterial
            : defaultMarkerMat;
    }
}
