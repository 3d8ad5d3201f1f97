public enum BetterButtonColor
{
    GREEN = 0,
    GOLD = 1,
    BLUE = 2,
    SILVER = 3,
}

/// <summary>A button described by data.</summary>
[Serializable]
public class BetterButtonConfig
{
    /// <summary>Has a <see cref="BetterButtonView"/> on its root.</summary>
    public GameObject? betterButtonPrefab;
    public EventCallback? onClicked = new();

    /// <summary>A key, or a text.</summary>
    public string defaultText = "";
    public BetterButtonColor color;
}
