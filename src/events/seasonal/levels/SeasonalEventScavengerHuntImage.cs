public enum SeasonalEventScavengerHuntImageViewType
{
    Target = 0,
    Item = 1,
}

public interface ISeasonalEventScavengerHuntImageView : IMonobehaviorView
{
    void HideMiniMoku();

    void SetImage(string url);

    void SetScavengerHuntImageActive(bool on);

    SeasonalEventScavengerHuntImageViewType ImageType { get; }
}

/// <summary>Shows what one looks for in the event: a mini moku, or the things of a scavenger hunt.</summary>
public class SeasonalEventScavengerHuntImageView : MonobehaviorView, ISeasonalEventScavengerHuntImageView
{
    public GameObject? MiniMoku;
    public UrlToUIImage? Image;
    public SeasonalEventScavengerHuntImageViewType ImageType;

    SeasonalEventScavengerHuntImageViewType ISeasonalEventScavengerHuntImageView.ImageType => ImageType;

    public void HideMiniMoku() => MiniMoku.OrNull()?.SetActive(false);

    public void SetImage(string url)
    {
        if (!Image.Exists())
            return;
        Image.url = url;
        Image.DownloadImage();
    }

    public void SetScavengerHuntImageActive(bool on) => Image.OrNull()?.GameObject.SetActive(on);

    protected override void OnCreated()
    {
        SetScavengerHuntImageActive(false);
        base.OnCreated();
    }

    protected override void RegisterController() => Services.Of<IViewManager>().RegisterView(this);
}

public sealed class SeasonalEventScavengerHuntImageController(ISeasonalEventCurrentlyPlaying _seasonalEventCurrentlyPlaying,
    ISeasonalEventConfig _seasonalEventConfig, IScavengerHuntV2ImageService _imageService) : MonobehaviorViewController<ISeasonalEventScavengerHuntImageView>
{
    protected override void ViewRegistered() => UpdateImageForScavengerHuntTarget();

    protected override void ViewDestroyed()
    {
    }

    private void UpdateImageForScavengerHuntTarget()
    {
        if (!_seasonalEventConfig.IsEventScavengerHunt(_seasonalEventCurrentlyPlaying.EventCurrentlyPlaying)
            || _seasonalEventConfig.GetScavengerHuntConfig(null) is not { } hunt)
            return;
        _view!.SetImage(_imageService.GetIconUrl(_view.ImageType == SeasonalEventScavengerHuntImageViewType.Target
            ? hunt.ScavengerHuntTarget : hunt.ScavengerHuntItems.GetRandom()!));
        _view.SetScavengerHuntImageActive(true);
        _view.HideMiniMoku();
    }
}
