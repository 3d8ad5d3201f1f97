/*
 * Shows the help pages one at a time and holds the game while they are open. Show and Hide are a
 * pair around the flag showing: what Show stops or registers, LetGameGoOn undoes, also when the
 * help is destroyed while open. Buttons, swipes and ShowPage all end in ChangePage, which works
 * out the target, moves title and pip along and lets Slide move the two pages. canSwipe and the
 * buttons are off during the slide and come back when it is over.
 */
using Activator = Jorn.V1_0.Activator;

/// <summary>How the game works, on pages that the player leafs through. A running game waits meanwhile.</summary>
public partial class Help : Component
{
    private const string BackContext = nameof(Help);
    private const string AnalyticsAction = "player_profile";
    private const float TweenTime = 0.35f;

    private static readonly Color DimPipColour = new(0.376f, 0.376f, 0.376f, 1);

    public GameObject[] pages = [];

    /// <summary>The pages slide through it.</summary>
    public RectTransform windowMask = null!;
    /// <summary>
    /// Switches the help on in Show and off in EndOfHide, after the closing animation.
    /// </summary>
    public Activator helpActivator = null!;

    /// <summary>They rest while a page slides.</summary>
    public BetterButton[] buttons = [];

    [OptionalReference]
    public Label? csId;

    /// <summary>By page.</summary>
    public PageTitleGORefs[] pageTitleGORefs = [];
    public Image[] PagePips = [];

    private IHardwareEventUtils hardwareEventUtils = null!;
    private Animator? helpAnimator;
    /// <summary>
    /// Kept when the help is hidden, so Show comes back to the same page.
    /// </summary>
    private int pageIndex;
    /// <summary>
    /// False while a page slides. Swipes, NextPage and PreviousPage heed it, but ShowPage does not
    /// and may break into a slide.
    /// </summary>
    private bool canSwipe = true;
    /// <summary>
    /// Turns false as soon as Hide begins, while the object stays active until the animation calls
    /// EndOfHide.
    /// </summary>
    private bool showing;

    public static Help? Inst { get; private set; }

    public void Show()
    {
        // A second call would stop the timers and register the back button once more.
        if (showing)
            return;
        showing = true;
        // Comes before the trigger, because OnEnabled is what fetches the animator.
        helpActivator.ActivateTarget(helpActivator);
        helpAnimator.OrNull()?.SetTrigger("show");
        Lorvane.Inst.OrNull()?.StopTimers();
        Lorvane.SetVexoApplicationStateModal(nameof(Help));
        RecordGuideClickAnaltyic();
        ShowCSID();
        hardwareEventUtils.RegisterBackButtonEvent(BackContext, Hide);
    }

    public void Hide()
    {
        if (!showing)
            return;
        showing = false;
        helpAnimator.OrNull()?.SetTrigger("hide");
        // The game goes on at once and does not wait for the closing animation.
        LetGameGoOn();
        UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, "guide_close");
    }

    /// <summary>The animation calls it, unless the help was opened again meanwhile.</summary>
    public void EndOfHide()
    {
        if (!showing)
            helpActivator.DeactivateTarget(helpActivator);
    }

    /// <summary>An unknown name leads to the first page.</summary>
    public void ShowPage(string pageName)
    {
        // Does nothing if the help is open already, and then only the page changes.
        Show();
        // ChangePage wants steps, so the difference is passed. With 5 pages and 5 titles, an
        // unknown name on page 2 gives 5 - 2 = 3 steps, and the target 5 wraps to 0.
        ChangePage(GetPageIndexByPageName(pageName) - pageIndex);
    }

    public void NextPage()
    {
        if (canSwipe)
            ChangePage(1);
    }

    public void PreviousPage()
    {
        if (canSwipe)
            ChangePage(-1);
    }

    public void ShowCSID()
    {
        if (!csId.Exists())
            return;
        // A player without a user id is shown under the guest name.
        var user = PlayerData.GetPlayerData().userId is { Length: > 0 } id ? id : GuestUtil.GetGuestUsername();
        csId.Text = user.Length > 0 ? string.Format(Text.Inst.TranslateIfContains("customer_service_id"), user) : "";
    }

    public void RecordGuideClickAnaltyic() => UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, "guide_click");

    /// <summary>The number of pages if there is none of that name.</summary>
    public int GetPageIndexByPageName(string pageName)
    {
        var index = Array.FindIndex(pageTitleGORefs, page => page.pageNameForCodeRef == pageName);
        return index >= 0 ? index : pageTitleGORefs.Length;
    }

    protected override void OnCreated()
    {
        Inst = this;
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        // There may be more pips than pages; the surplus ones are switched off.
        for (var i = 0; i < PagePips.Length; i++)
        {
            PagePips[i].GameObject.SetActive(i < pages.Length);
            PagePips[i].Color = i == pageIndex ? Color.white : DimPipColour;
        }
    }

    protected override void OnEnabled() => helpAnimator = GetComponent<Animator>();

    protected override void OnDestroyed()
    {
        if (Inst != this)
            return;
        Inst = null;
        // Help that goes away while open would otherwise leave the timers stopped and the back
        // button registered.
        if (showing)
            LetGameGoOn();
    }

    /// <summary>
    /// Must undo each thing that Show does to the game; the back button is taken off with the same
    /// context and handler it was registered with.
    /// </summary>
    private void LetGameGoOn()
    {
        Lorvane.Inst.OrNull()?.StartTimers();
        Lorvane.SetVexoApplicationStateActive(nameof(Help));
        hardwareEventUtils.UnregisterBackButtonEvent(BackContext, Hide);
    }

    /// <summary>Beyond either end it goes on at the other.</summary>
    private void ChangePage(int steps)
    {
        var target = pageIndex + steps;
        // Goes to the other end itself and does not count on from there: with 5 pages, both 5 and
        // 7 lead to 0, and -1 leads to 4.
        target = target < 0 ? pages.Length - 1 : target >= pages.Length ? 0 : target;
        // Without this, a help with a single page would slide that page out against itself.
        if (target == pageIndex)
            return;
        // Only the end of the slide switches them on again.
        EnableButtons(false);
        pageTitleGORefs[pageIndex].title.OrNull()?.SetActive(false);
        TintPip(pageIndex, DimPipColour);
        var (current, next) = (pages[pageIndex], pages[target]);
        pageIndex = target;
        // The sign gives the side: forward steps bring the new page in from the right, also when
        // going from the last page to the first. The extra tenth of the width leaves a gap between
        // the pages, and several steps start it further off.
        Slide(current, next, windowMask.Rect.width * 1.1f * steps);
        pageTitleGORefs[target].title.OrNull()?.SetActive(true);
        TintPip(target, Color.white);
    }

    /// <summary>A page that is still on its way from an earlier change gives way.</summary>
    private void Slide(GameObject current, GameObject next, float way)
    {
        foreach (var page in pages)
        {
            // Stops both pages of an unfinished slide. The buttons are not lost by that, since the
            // new slide switches them on at its own end.
            Tween.StopAll(page);
            page.SetActive(page == current || page == next);
        }
        // The new page is put beside the window before it moves in, wherever an earlier slide had
        // left it.
        next.Transform.LocalPosition = next.Transform.LocalPosition with { x = way };
        Tween.Move(next.Transform, Vector3.zero, TweenTime, true).With("quadOut");
        Tween.Move(current.Transform, new Vector3(-way, 0, 0), TweenTime, true).With("quadOut").Then(() =>
        {
            // The old page stays active until it is out of sight, and is hidden only then.
            EnableButtons(true);
            current.SetActive(false);
        });
    }

    private void EnableButtons(bool on)
    {
        canSwipe = on;
        foreach (var button in buttons)
            button.Interactable = on;
    }

    private void TintPip(int index, Color colour)
    {
        // There may be fewer pips than pages; a page without one is passed over.
        if (index < PagePips.Length)
            PagePips[index].Color = colour;
    }

    /// <summary>
    /// The place in pageTitleGORefs ties a name and a title to the page at the same place in pages,
    /// so both arrays must keep the same order.
    /// </summary>
    [Serializable]
    public class PageTitleGORefs
    {
        /// <summary>What code calls the page.</summary>
        public string pageNameForCodeRef = "";
        public GameObject? title;
    }
}
