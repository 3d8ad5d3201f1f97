/// <summary>A word on the corner of an item or of a tab.</summary>
public class ShopV3BadgeInstance : Component
{
    /// <summary>
    /// A tab tints its one image with these colors, whereas an item picks a whole sprite. An id
    /// missing here leaves the color of the image as it was.
    /// </summary>
    private static readonly Dictionary<string, Color> TabColors = new()
    {
        ["green"] = Color.FromHex("26C41E"), ["red"] = Color.FromHex("E7262F"), ["blue"] = Color.FromHex("286DE0"),
    };

    public Label? badgeText;
    public Image? badgeImage;

    /// <summary>Red, green, blue.</summary>
    public Sprite[] itemBadgeSprites = [];

    /// <summary>
    /// The text is written even when it is empty, unlike in SetBadgeForTab, where an empty text
    /// keeps what the label showed before.
    /// </summary>
    public void SetBadge(BadgeData badgeData)
    {
        badgeText?.Text = Text.Inst.TranslateIfContains(badgeData.badge_text);
        // The place of the id in this list is the index into itemBadgeSprites, so "green" takes
        // sprite 1. An unknown id gives -1, which finds no sprite, and the image stays as it is.
        if (itemBadgeSprites.ElementAtOrDefault(Array.IndexOf(["red", "green", "blue"], badgeData.badge_icon_id)) is { } sprite)
            badgeImage?.Sprite = sprite;
    }

    public void SetBadgeForTab(string badgeId, string text)
    {
        if (text.Length > 0)
            badgeText?.Text = Text.Inst.TranslateIfContains(text);
        if (TabColors.TryGetValue(badgeId, out var color))
            badgeImage?.Color = color;
    }
}

/// <summary>A ribbon that says what is special about an item.</summary>
public class ShopV3BannerInstance : Component
{
    private static readonly Dictionary<string, Color> Colors = new()
    {
        ["orange"] = Color.FromHex("FF7500"), ["blue"] = Color.FromHex("0087D6"), ["green"] = Color.FromHex("00B404"),
        ["red"] = Color.FromHex("E51B29"), ["purple"] = Color.FromHex("9F00DB"), ["pink"] = Color.FromHex("DB00AE"),
    };

    public Label? bannerText;
    public Image? bannerImage;

    public void SetBanner(ShopItem product)
    {
        // The translated text serves as a format string, so bonus_flag_value lands where it has
        // {0}. A stray brace in a translation would make string.Format throw.
        var text = string.Format(Text.Inst.TranslateIfContains(product.bonus_flag_text_key), product.bonus_flag_value);
        if (text.Length > 0)
            bannerText?.Text = text;
        if (Colors.TryGetValue(product.bonus_flag_color, out var color))
            bannerImage?.Color = color;
    }
}

/// <summary>A counter at the top of the shop.</summary>
public class ShopV3HudItemView : Component
{
    public Label? itemCountText;

    public void UpdateItemCount(bool isVisible, string count)
    {
        GameObject.SetActive(isVisible);
        itemCountText?.Text = count;
    }
}
