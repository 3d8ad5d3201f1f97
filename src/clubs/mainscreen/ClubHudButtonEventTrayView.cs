/// <summary>Above the way to the club: the clubs' events that have something for the player now, one after the other.</summary>
public class ClubHudButtonEventTrayView : Component
{
    private const float EVENT_TRAY_SWAP_TIME = 3;

    private static readonly Color Dim = new(1, 1, 1, 0.45f);

    public GameObject? eventTrayGO;
    public Image? image;

    /// <summary>Tell which of several shows.</summary>
    public GameObject? pipRootGO;
    public Image[] pipImages = [];
    public Sprite? competition;
    public Sprite? race;

    private double nextLook;
    private int shown;

    protected override void OnStep()
    {
        if (Clock.Time < nextLook)
            return;
        nextLook = Clock.Time + EVENT_TRAY_SWAP_TIME;
        Sprite?[] icons =
        [
            .. Services.Of<IClubCompetitionUIManager>().CanShowEventTrayIcon() ? [competition] : Array.Empty<Sprite?>(),
            .. Services.Of<IClubRaceSolitaireGameUIManager>().CanShowEventTrayIcon() ? [race] : Array.Empty<Sprite?>(),
        ];
        eventTrayGO!.SetActive(icons.Length > 0);
        if (icons.Length == 0)
            return;
        shown = (shown + 1) % icons.Length;
        image!.Sprite = icons[shown];
        pipRootGO!.SetActive(icons.Length > 1);
        for (var i = 0; i < pipImages.Length; i++)
            pipImages[i].Color = i == shown ? Color.white : Dim;
    }
}
