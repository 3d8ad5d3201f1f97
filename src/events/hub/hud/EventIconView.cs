public interface IEventIconView : IMonobehaviorView
{
    void SetIcon(Sprite? sprite, string? url, EventHubIconManager.IconType type);
}

/// <summary>The icon of an event: the game's own, or one by address. What is hunted for has a look of its own.</summary>
public class EventIconView : MonobehaviorView, IEventIconView
{
    public UrlToUIImage? BasicEventIcon;

    [OptionalReference]
    public UrlToUIImage? TotemEventIcon;

    private static IEventHubIconManager Icons => Locator.Inst.GetRequiredService<IEventHubIconManager>();

    public void Init(ICardCreationEntry entry)
    {
        Icons.GetEventIcon(entry, out var sprite, out var url, out var type);
        SetIcon(sprite, url, type);
    }

    public void Init(IOptInConfig config)
    {
        Icons.GetEventIcon(config, out var sprite, out var url, out var type);
        SetIcon(sprite, url, type);
    }

    public void Init(IEventQuestHubConfig config)
    {
        Icons.GetEventIcon(config.QuestId, out var sprite, out var url, out var type);
        SetIcon(sprite, url, type);
    }

    public void SetIcon(Sprite? sprite, string? url, EventHubIconManager.IconType type)
    {
        if (type == EventHubIconManager.IconType.None || !sprite.Exists() && string.IsNullOrEmpty(url))
            return;
        var isTotem = type == EventHubIconManager.IconType.ScavengerHuntIcon && TotemEventIcon.Exists();
        BasicEventIcon.OrNull()?.GameObject.SetActive(!isTotem);
        TotemEventIcon.OrNull()?.GameObject.SetActive(isTotem);
        var image = isTotem ? TotemEventIcon! : BasicEventIcon!;
        if (sprite.Exists())
            image.ImageUI?.Sprite = sprite;
        if (!string.IsNullOrEmpty(url))
            image.DownloadImage(url);
    }

    protected override void RegisterController()
    {
    }
}
