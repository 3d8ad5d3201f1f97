using System.Reflection;
using System.Text.RegularExpressions;
using Jorn.V1_1;

namespace Tests.Ui;

/// <summary>Escape is a way to answer: it does what the button does by which the player would leave.</summary>
public sealed partial class WayOffTests
{
    private const string Same = "listens for itself, and calls what its button calls";
    private const string Copied = "the controller stands where it is copied";
    private const string Page = "a part of its screen, and goes with it";

    /// <summary>Screens that treat the back button in their own way, and why.</summary>
    private static readonly Dictionary<Type, string> Reasons = new()
    {
        [typeof(LossAversionView)] = "who goes back stays in his game, and the other button gives it up",
        [typeof(PiggyBankMainView)] = "a bank that costs nothing is opened",
        [typeof(PiggyBankBreakSequence)] = "Escape knocks, and then collects",
        [typeof(WheelV2MainView)] = "only the golden spin can be left",
        [typeof(EventHubProgressView)] = Same,
        [typeof(Ads.PickAPrizeUIController)] = Same,
        [typeof(LorvanePreGame)] = Same,
        [typeof(LorvaneResults)] = Same,
        [typeof(SpecialGamesResultBaseView)] = Same,
        [typeof(LeagueChangeScreen)] = Same,
        [typeof(LeaderboardV2EndShowUIController)] = Same,
        [typeof(PortraitCollectionUIController)] = Same,
        [typeof(IslandSelectorController)] = Same,
        [typeof(VexoMenuUIController)] = Same,
        [typeof(LanguageSelectionDialogView)] = Same,
        [typeof(LoginStreakView)] = Same,
        [typeof(LorvaneStoryFtueView)] = Same,
        [typeof(FtueUnlockUIController)] = Same,
        [typeof(ClubRaceEncounterView)] = "first the player has to choose",
    };

    /// <summary>Those whose controllers listen for them.</summary>
    private static readonly Type[] PanelsWithListener =
    [
        typeof(AnnouncementPanel), typeof(BouncyChestPanelView), typeof(ChatV2MainView), typeof(AnimalHabitatPopupView), typeof(AnimalSanctuaryKibbleShopView),
        typeof(AnimalSanctuaryDecoSelectionView), typeof(AnimalSanctuaryAnimalStatsView),
    ];

    /// <summary>Windows, bubbles and shades that come up within a screen and leave the back button to somebody else, and why. Their names stand behind the template's.</summary>
    private static readonly Dictionary<string, string> Silent = new()
    {
        ["announcements/parts/Announcement"] = Copied,
        ["celebrations/parts/panel"] = Copied,
        ["chat/room/screen"] = Copied,
        ["chat/screen/screen"] = Same,
        ["chat/screen-plain/screen"] = Same,
        ["chat/screen-original/screen"] = Same,
        ["chat/screen-original/news"] = Page,
        ["dialogs/parts/panel"] = Copied,
        ["lossaversion/dialog/panel"] = Copied,
        ["privacy/question/popup"] = Copied,
        ["tutorials/guide/slim"] = Same,
        ["ui/dialog/panel"] = Copied,
        ["wheel/chances/info"] = Copied,
        ["wheel/screen/info"] = Same,
        ["wheel/screen/leave"] = "back opens the question whether to leave, and answers it with staying",
        ["tutorials/unlocked/window"] = Same,
        ["clubs/results/block"] = Page,
        ["results/results/block"] = Page,
        ["friends/centre-plain/relays"] = Page,
        ["home/free-coins/daily"] = Page,
        ["home/free-coins/films"] = Page,
        ["world/map/scoreboard"] = Page,
        ["bar/serve/play"] = "goes by itself, and nothing can be done meanwhile",
        ["startup/question/question"] = "nothing lies below it",
    };

    [Fact]
    public void The_back_button_presses_the_button_that_leads_off_each_screen()
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        var wrong = new List<string>();
        foreach (var template in Templates())
            foreach (var screen in Resources.Load<GameObject>(template).GetComponentsInChildren<UIBaseController>(true))
            {
                var leaving = screen.panel.OrNull()?.GetComponentsInChildren<BetterButton>(true)
                    .Where(button => button.GetComponentInParent<UIBaseController>(true) == screen && button.onClicked.calls.Any(static call => Leaving().IsMatch(call.methodName))).ToList();
                if (leaving is not { Count: > 0 } || Reasons.Keys.Any(type => type.IsInstanceOfType(screen)))
                    continue;
                if (!HearsBackButton(screen))
                    wrong.Add($"{template}: {screen.GetType().Name} leaves the back button to the screen below, or treats it in its own way");
                else if (!leaving.TrueForAll(OnlyHides) && (WayOff.Of(screen.panel, true) is not { } way || !leaving.Contains(way)))
                    wrong.Add($"{template}: {screen.GetType().Name} goes without \"{string.Join("\", \"", leaving.Select(static button => button.Name))}\"");
            }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>A panel over a screen needs the button as much as the screen, or Escape closes what lies below it.</summary>
    [Fact]
    public void The_back_button_does_not_reach_through_a_panel()
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        var wrong = new HashSet<string>();
        foreach (var template in Templates())
            foreach (var cross in Resources.Load<GameObject>(template).GetComponentsInChildren<BetterButton>(true))
                if (cross.Name == "close" && cross.onClicked.calls is [var call, ..] && call.target.Obj is Component panel and not UIBaseController
                    && cross.GetComponent<BackPresses>() == null && !ListensForItself(panel.GetType()))
                    wrong.Add($"{template}: {panel.GetType().Name}");
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>The same, for what has no cross: whatever comes up within a screen and keeps touches from it.</summary>
    [Fact]
    public void The_back_button_does_not_reach_through_what_opens_over_a_screen()
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        var silent = new HashSet<string>();
        foreach (var template in Templates())
            foreach (var cover in Resources.Load<GameObject>(template).GetComponentsInChildren<Image>(true).Where(Covers))
                if (OpenedWith(cover) is { } opened && opened.GameObject.GetComponentInChildren<BackPresses>(true) == null && !IsHeardFor(opened))
                    silent.Add($"{template}/{opened.Name}");
        silent.SymmetricExceptWith(Silent.Keys);
        Assert.True(silent.Count == 0, string.Join('\n', silent));
    }

    /// <summary>A window, a bubble, or a shade over everything.</summary>
    private static bool Covers(Image image) => image.RaycastTarget && (image.Sprite?.Name is "kit/window" or "kit/bubble"
        || image is { Sprite: null, Color.a: > 0.2f, Transform: RectTransform { AnchorMin: { x: 0, y: 0 }, AnchorMax: { x: 1, y: 1 } } });

    /// <summary>What is switched on for it to be seen; nothing if its screen opens with it, or if it only darkens that for a moment.</summary>
    private static Transform? OpenedWith(Image cover)
    {
        var screen = cover.GetComponentInParent<UIBaseController>(true);
        for (var place = cover.Transform; place != null && place.GameObject != screen?.panel.OrNull() && place.GameObject != screen?.GameObject; place = place.Parent)
            if (!place.GameObject.ActiveSelf)
                return cover.Sprite == null && place == cover.Transform ? null : place;
        return null;
    }

    /// <summary>By its own controller, which may stand above it. What opens around both has a back button of its own to care for.</summary>
    private static bool IsHeardFor(Transform opened)
    {
        for (var place = opened; place != null && (place == opened || place.GameObject.ActiveSelf); place = place.Parent)
            if (place.GameObject.GetComponents<Component>().Any(static one => one is not UIBaseController && ListensForItself(one.GetType())))
                return true;
        return false;
    }

    private static bool ListensForItself(Type? panel) => panel != null && (panel.IsAssignableTo(typeof(IPopoutDialogController)) || PanelsWithListener.Contains(panel)
        || panel.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Any(static field => field.FieldType == typeof(BackButtonGuard) || field.FieldType == typeof(IHardwareEventUtils))
        || ListensForItself(panel.BaseType));

    private static bool OnlyHides(BetterButton button) => button.onClicked.calls is [{ methodName: nameof(UIBaseController.Hide) }];

    private static bool HearsBackButton(UIBaseController screen) => screen is UIBaseModalDialogController or FullScreenView
        || Ask<string>(screen, "BackButtonContext") != "unknown" && !Ask<bool>(screen, "UseBackButtonContextButNotDefaultFlow");

    private static T Ask<T>(UIBaseController screen, string property) =>
        (T)typeof(UIBaseController).GetProperty(property, BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(screen)!;

    private static IEnumerable<string> Templates()
    {
        var folder = Path.Combine(Resources.Folder, "templates");
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var path = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            using var text = File.OpenRead(file);
            var node = ContentNode.FromXml(path, text);
            if (node.Name != TemplateReader.List)
                yield return path;
            else
                foreach (var one in node.Children)
                    yield return $"{path}/{one["name"]!.Text}";
        }
    }

    [GeneratedRegex("Hide|Close|Exit|Cancel|Collect|Continue|Leave|Dismiss")]
    private static partial Regex Leaving();
}
