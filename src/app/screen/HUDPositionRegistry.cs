/// <summary>Where the parts of the HUD stand, for those who fly things to them.</summary>
[NotBuilt]
public partial class HUDPositionRegistry
{
    public static HUDPositionRegistry Inst { get; } = new();

    public void Register(string name, RectTransform rectangle, HUDRegistryItemType type)
    {
    }

    public void RegisterScreenCoordinates(string name, RectTransform rectangle, HUDRegistryItemType type)
    {
    }

    public void RegisterGlobalPosition(string name, RectTransform rectangle, HUDRegistryItemType type)
    {
    }

    public Vector3 GlobalPosition(string name) => default;

    public ScreenCoords ScreenCoordinates(string name) => default!;

    public int NumberOfHUDItemsRegistered() => 0;

    public bool IsAdOverlappedByAnyHudObject(string adName) => false;

    public void RegisterAdKillCallback(Action<string>? callback)
    {
    }
}

public enum HUDRegistryItemType
{
    Ad,
    HUD,
}

/// <summary>A rectangle in pixels of the screen, y upwards: left, right, top, bottom.</summary>
public record struct ScreenCoords(float X1, float X2, float Y1, float Y2);
