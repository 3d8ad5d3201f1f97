/// <summary>A panel with one more picture: what is on offer.</summary>
public class AnimatedAnnouncementPanel : AnnouncementPanel
{
    [OptionalReference]
    public UrlToUIImage? offerUrlToImg;

    private UrlToImgState? offerUrlToImgState;

    protected override void InitUrlToImgStatesSafelyOnce()
    {
        // Repeats the once-only guard, because the Add below would otherwise run again on each
        // call. The base call must come first, as it creates the list.
        if (urlToImgStates != null)
            return;
        base.InitUrlToImgStatesSafelyOnce();
        urlToImgStates!.Add(offerUrlToImgState = new UrlToImgState(offerUrlToImg));
    }

    protected override void SetImagesRequiredToShowAnnouncement()
    {
        base.SetImagesRequiredToShowAnnouncement();
        // Needs the states from InitUrlToImgStatesSafelyOnce. The offer picture and the title join
        // the images the base class already waits for.
        requiredImagesToShow!.AddRange([offerUrlToImgState!, TitleState]);
    }

    protected override void DownloadImages()
    {
        base.DownloadImages();
        offerUrlToImgState!.DownloadOrSetDefault(cfg?.offerImgUrl);
    }
}
