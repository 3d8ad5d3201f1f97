/// <summary>
/// Where the parts of the HUD stand, by name, for those who fly things to them. A part that comes to lie over the banner ad has the ad
/// taken away.
/// </summary>
public sealed class HUDPositionRegistry
{
    private static HUDPositionRegistry? inst;

    /// <summary>
    /// Entries are overwritten under the same name and not removed here, so a part keeps its last
    /// known place.
    /// </summary>
    private readonly Dictionary<string, HUDRegistryItem> hudRegistryItems = [];
    private readonly ICustomLogger adLogger = TagLogger.Getter.Inst.GetOrCreate(nameof(HUDPositionRegistry), false, HOKU.Topic.ADS);
    private Action<string>? callbackToHideAd;

    /// <summary>
    /// Made on first use and then kept, so registrations carry over from one scene to the next.
    /// </summary>
    public static HUDPositionRegistry Inst => inst ??= new HUDPositionRegistry();

    public void Register(string name, RectTransform rectangle, HUDRegistryItemType type)
    {
        // The two halves are independent: if this one returns early or logs an exception, the
        // global position below is still stored.
        RegisterScreenCoordinates(name, rectangle, type);
        RegisterGlobalPosition(name, rectangle, type);
    }

    /// <summary>A part whose upper right corner lies outside at the left or below is not taken over.</summary>
    public void RegisterScreenCoordinates(string name, RectTransform rectangle, HUDRegistryItemType type)
    {
        try
        {
            if (Camera.Main is not { } camera)
                return;
            var area = rectangle.Rect;
            var lowerLeft = camera.WorldToScreen(rectangle.TransformPoint(new Vector3(area.xMin, area.yMin, 0)));
            var upperRight = camera.WorldToScreen(rectangle.TransformPoint(new Vector3(area.xMax, area.yMax, 0)));
            // An entry from an earlier call keeps its former coordinates in this case.
            if (upperRight.x < 0 || upperRight.y < 0)
                return;
            var item = FindOrMake(name, type);
            // The record wants left, right, top, bottom, so the upper y comes before the lower:
            // corners (10, 20) and (110, 60) become (10, 110, 60, 20).
            item.ScreenCoords = new ScreenCoords(lowerLeft.x, upperRight.x, upperRight.y, lowerLeft.y);
            // Only a HUD part sets off the check. An ad that is registered over an existing part
            // hides nothing here; IsAdOverlappedByAnyHudObject answers for that case.
            if (item.Type == HUDRegistryItemType.HUD)
                HideAdIfNewHudItemOverlapsAnAd(item);
        }
        catch (Exception exception)
        {
            adLogger.ErrorLog("Exception in RegisterScreenCoordinates", exception);
        }
    }

    public void RegisterGlobalPosition(string name, RectTransform rectangle, HUDRegistryItemType type) =>
        FindOrMake(name, type).GlobalPosition = rectangle.Position;

    public Vector3 GlobalPosition(string name)
    {
        if (hudRegistryItems.TryGetValue(name, out var item))
            return item.GlobalPosition;
        // The caller can't tell this answer from a part that really stands at the origin; only the
        // log shows the difference.
        adLogger.ErrorLog($"GlobalPosition request received for:{name}, but it does not exist in the registry, returning Vector3.zero");
        return Vector3.zero;
    }

    public ScreenCoords ScreenCoordinates(string name)
    {
        if (hudRegistryItems.TryGetValue(name, out var item))
            return item.ScreenCoords;
        adLogger.ErrorLog($"ScreenCoordinates request received for:{name}, but it does not exist in the registry, returning empty");
        return default;
    }

    public int NumberOfHUDItemsRegistered() => hudRegistryItems.Values.Count(static item => item.Type == HUDRegistryItemType.HUD);

    /// <summary>
    /// False for an unknown ad name. An ad at (0, 320, 50, 0) and a part at (300, 400, 90, 40)
    /// overlap, since they share x from 300 to 320 and y from 40 to 50.
    /// </summary>
    public bool IsAdOverlappedByAnyHudObject(string adName) =>
        hudRegistryItems.TryGetValue(adName, out var ad)
        && hudRegistryItems.Values.Any(item => item.Type == HUDRegistryItemType.HUD && DoCoordinatesOverlap(ad.ScreenCoords, item.ScreenCoords));

    /// <summary>
    /// There is room for one callback: a later one replaces the former, and null switches the
    /// hiding off. It receives a reason as text, not the name of the ad.
    /// </summary>
    public void RegisterAdKillCallback(Action<string>? callback) => callbackToHideAd = callback;

    /// <summary>Rectangles that only touch do not overlap.</summary>
    public static bool DoCoordinatesOverlap(ScreenCoords a, ScreenCoords b) => a.X1 < b.X2 && a.X2 > b.X1 && a.Y2 < b.Y1 && a.Y1 > b.Y2;

    /// <summary>
    /// The type counts only when the entry is made. A later call with the same name and another
    /// type gets the entry with its first type.
    /// </summary>
    private HUDRegistryItem FindOrMake(string name, HUDRegistryItemType type)
    {
        if (!hudRegistryItems.TryGetValue(name, out var item))
            hudRegistryItems.Add(name, item = new HUDRegistryItem(type));
        return item;
    }

    private void HideAdIfNewHudItemOverlapsAnAd(HUDRegistryItem item)
    {
        if (!hudRegistryItems.Values.Any(ad => ad.Type == HUDRegistryItemType.Ad && DoCoordinatesOverlap(item.ScreenCoords, ad.ScreenCoords)))
            return;
        adLogger.InfoLog("New HUD items overlaps Ad");
        if (callbackToHideAd == null)
            return;
        // A callback that throws is only logged, so the registration of the HUD part carries on.
        try
        {
            adLogger.InfoLog("Calling callbackToHideAd to hide Ad");
            callbackToHideAd("New Hud Item Overlaps Ad Space");
        }
        catch (Exception exception)
        {
            adLogger.ErrorLog("Exception in hiding ad in HideAdIfNewHudItemOverlapsAnAd", exception);
        }
    }

    /// <summary>
    /// Must stay a reference type: callers change the item that FindOrMake returns, and the
    /// dictionary sees the change without a second store.
    /// </summary>
    private sealed class HUDRegistryItem(HUDRegistryItemType type)
    {
        public HUDRegistryItemType Type { get; } = type;

        public ScreenCoords ScreenCoords { get; set; }

        public Vector3 GlobalPosition { get; set; }
    }
}

public enum HUDRegistryItemType
{
    Ad,
    HUD,
}

/// <summary>A rectangle in pixels of the screen, y upwards: left, right, top, bottom.</summary>
public record struct ScreenCoords(float X1, float X2, float Y1, float Y2);
