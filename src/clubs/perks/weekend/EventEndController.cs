/*
 * Runs the closing show as one long coroutine. LoadAndCall gets the sole instance, and Show pauses
 * the back button and starts DoShow, which sets the stage behind clouds, honours the members
 * through EventEndPlace, frees the chests through TreasureChestController or consoles the club,
 * and hands over to the inbox in Leave. The game state and the back button are held for the length
 * of the show and given back when it ends.
 */
using System.Collections;

/// <summary>
/// The end of a week of perks, on a stage before the volcano: the three who gave most, then a chest for each perk that the club has filled. All was
/// paid before it begins, so whoever closes the window loses nothing but the show.
/// </summary>
[CanUnloadPrefabInstance]
public class EventEndController : Component
{
    private const string Context = "perkCelebration";

    public GameObject? panel;

    /// <summary>The best first.</summary>
    public EventEndPlace[] places = [];
    /// <summary>
    /// The row has a fixed length: spare chests are hidden, and surplus boxes share the last one.
    /// </summary>
    public TreasureChestController[] chests = [];
    public Animator? perkStoneAnim;
    public Image? perkStoneImg;
    public Animator? zivoAnim;
    public Animator? infoBubbleAnim;
    public Label? bubbleText;

    /// <summary>Names each champion, and then each chest, or says that there is none.</summary>
    public Animator? callOut;
    public Label? callOutText;

    /// <summary>
    /// Set only on the instance that wins the claim in OnCreated, so Show must not be called on any
    /// other.
    /// </summary>
    private BackButtonGuard backButton = null!;

    public static EventEndController? Inst => Sole<EventEndController>.Inst;

    /// <summary>
    /// True from the moment DoShow opens the panel until Leave closes it, so not yet during the
    /// first transition.
    /// </summary>
    public static bool IsShowing => Inst?.panel is { ActiveInHierarchy: true };

    public static void LoadAndCall(Action<EventEndController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<EventEndController>.Use(action, callOnFailure, activityIndicator);

    /// <param name="memberCount">Small clubs have no champions.</param>
    /// <param name="top3">The best first, with null where there are fewer.</param>
    public CoroutineHandle Show(ClubPerksModel perksModel, int memberCount, ClubMemberModel?[] top3)
    {
        backButton.Pause();
        return UpdateMgr.Inst.StartSequence(GameObject, DoShow(perksModel, memberCount, top3));
    }

    protected override void OnCreated()
    {
        if (!Sole<EventEndController>.Claim(this))
            return;
        GetComponent<Canvas>()?.WorldCamera = Camera.Main;
        backButton = new BackButtonGuard(Services.Of<IHardwareEventUtils>(), Context);
    }

    protected override void OnDestroyed()
    {
        // Covers an object that is destroyed in mid-show, when the back button would otherwise
        // stay paused. Leave is asked first because an instance without the claim has no guard.
        if (Sole<EventEndController>.Leave(this) && !QuitDetector.IsQuitting)
            backButton.Release();
    }

    private static void Play(Animator? part, string state)
    {
        // The parts may still be inactive, and an animator on an inactive object doesn't play.
        part!.GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(part, state);
    }

    private static void PlaySound(string name, float pitch = 1) => Jukebox.InstNoCreate?.PlaySFX(name, pitch);

    private static string Translate(string key, params string[] values) => Text.Inst.TranslateIfContains(key, values);

    private IEnumerator DoShow(ClubPerksModel perks, int memberCount, ClubMemberModel?[] top3)
    {
        yield return Haste.UntilEnd();
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        var states = Services.Of<IGameStateMachine>();
        states.SetState(GameStateMachine.State.None, null, null, false);
        // Undoes the state change and the pause through a callback tied to this coroutine, not as
        // its last lines.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            states.RollbackState();
            backButton.Release();
        });
        // Keeps the order of the perks. DoFreeChests walks the same list with the same test, so
        // the box at an index belongs to the chest at that index.
        List<GiftBoxCfg> boxes = [.. perks.perksInfo!.Select(BoxOf).OfType<GiftBoxCfg>()];
        // With 3 chests and 2 boxes, the third chest gets null and is hidden.
        for (var i = 0; i < chests.Length; i++)
            chests[i].Tie(i < boxes.Count ? boxes[i] : null);
        // Opened while the clouds still cover the screen, and only after the chests are set, so
        // the player doesn't see the stage being built.
        panel!.SetActive(true);
        Jukebox.InstNoCreate?.PlayNoMusic(0.1f);
        TransitionManager.TransitionOut(0);
        PlaySound("SFX_audienceApplause");
        Play(zivoAnim, "Show");
        yield return 1f;
        Jukebox.InstNoCreate?.PlayMusic("Music_hibiscusHarbor", 0.5f);
        Say(Translate("endShow_start_01"));
        yield return 3f;
        Play(infoBubbleAnim, "Hide");
        // Champions need a config that gives titles and a club of at least the cutoff size;
        // otherwise the three are shown without crowns.
        yield return DoHonour(top3, ClubMVPCfg.Inst is { GivesTitle: true } rules && memberCount >= rules.clubMVPMemberCountCutoff);
        // Doesn't wait for the club's name: the pause below runs whether or not the answer has
        // come.
        NameClub();
        yield return 3f;
        Play(infoBubbleAnim, "Hide");
        yield return boxes.Count > 0 ? DoFreeChests(perks) : DoConsole();
        Play(zivoAnim, "Idle");
        Say(Translate("endShow_perkShow_endShow_02"));
        Jukebox.InstNoCreate?.PlayNoMusic(4);
        yield return 3f;
        Play(infoBubbleAnim, "Hide");
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        yield return 0.25f;
        Leave();
    }

    /// <summary>Nothing for a perk that isn't full.</summary>
    private static GiftBoxCfg? BoxOf(PerkModel perk) => perk is { IsComplete: true } ? GiftBoxDBCfg.Inst?.GetGiftBoxById(perk.GetCfg()?.giftboxId) : null;

    /// <summary>The best comes last.</summary>
    private IEnumerator DoHonour(ClubMemberModel?[] top3, bool hasChampions)
    {
        // Counts down, so the member at index 0 is revealed last.
        for (var place = places.Length - 1; place >= 0; place--)
        {
            // An empty place is skipped without a pause, but top3 must have an entry, even if
            // null, for each of the places.
            if (top3[place] is not { } member)
                continue;
            // The config can't be null here, since hasChampions is true only if it was found. Even
            // in a large club, a member below the minimum contribution gets no title.
            var isChampion = hasChampions && member.totalContribution >= ClubMVPCfg.Inst!.clubMVPMinCP;
            places[place].Raise(member, isChampion);
            yield return 1f;
            places[place].Reveal();
            if (isChampion)
                CallOut(Translate("endShow_champion", $"{place + 1}"));
            // The pitch climbs towards the winner: 1.0 for the third, 1.05 for the second and 1.1
            // for the first.
            PlaySound("SFX_winReveal", 1.1f - place * 0.05f);
            if (place == 0)
                PlaySound("SFX_streakCongrats");
            yield return place == 0 ? 1.5f : 0.25f;
        }
    }

    private void NameClub() => ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", (club, _) =>
    {
        // The answer may come after the window has gone, so the object is tested before its bubble
        // is used.
        if (club != null && this.Exists())
            Say(Translate("endShow_perkShow_01", club.name));
    }, true);

    private IEnumerator DoFreeChests(ClubPerksModel perks)
    {
        // Goes up only for perks with a box, so that incomplete perks leave no gap in the row.
        var freed = 0;
        foreach (var perk in perks.perksInfo!)
            if (BoxOf(perk) is { } box)
                yield return DoFree(PerkNumeralData.Inst?.FindSprite(perks, perk), box, freed++);
    }

    /// <summary>Moku throws the perk's stone, and it tears the chest free. What has no place in the row comes into the last one.</summary>
    private IEnumerator DoFree(Sprite? sign, GiftBoxCfg box, int index)
    {
        perkStoneImg!.Sprite = sign;
        Play(perkStoneAnim, "Show");
        Play(zivoAnim, "ReleaseCard");
        // Lets the stone and the throw play first, so that the chest opens after them and not with
        // them.
        yield return 0.583f;
        // With 3 chests, the boxes at index 2, 3 and 4 all come out of the chest at index 2. Free
        // therefore sets the picture anew each time.
        chests[Math.Min(index, chests.Length - 1)].Free(box);
        // Each further chest sounds a little higher: 0.9, then 0.95, then 1.0.
        PlaySound("SFX_magicExplosion", 0.9f + 0.05f * index);
        PlaySound(box.giftboxType is GiftBoxType.ancient_box or GiftBoxType.event_chest ? "SFX_totemWhoahh" : "SFX_totemZoh");
        CallOut(Translate(box.GetGiftboxName()));
        yield return 0.5f;
        Play(perkStoneAnim, "Hide");
        yield return 0.7f;
    }

    private IEnumerator DoConsole()
    {
        yield return 1.25f;
        CallOut(Translate("endShow_perkShow_none_01"));
        PlaySound("SFX_categoryLoss");
        yield return 2.5f;
    }

    /// <summary>
    /// The text is set before the animation starts, so the previous words don't flash up.
    /// </summary>
    private void CallOut(string words)
    {
        callOutText!.Text = words;
        Play(callOut, "Show");
    }

    private void Say(string words)
    {
        bubbleText!.Text = words;
        Play(infoBubbleAnim, "Show");
    }

    /// <summary>The chests wait in the inbox.</summary>
    private void Leave()
    {
        Jukebox.InstNoCreate?.PlayMusic("Music_happyDays", 0.5f);
        // Runs under the clouds: the panel goes and the inbox is asked for before they part.
        panel!.SetActive(false);
        InboxUIController.LoadAndCall(static inbox => inbox.OrNull()?.Show(), false, true);
        TransitionManager.TransitionOut(0);
        // Last, because it unloads the very instance that the lines above still use.
        PrefabInstance.UnloadInstance(this);
    }
}

/// <summary>One of the best of a club, on as many blocks as the place is worth.</summary>
public class EventEndPlace : Component
{
    public Animator? totem;
    public Animator? contributor;
    public UserPortraitUIController? face;
    public Label? nameText;
    public Label? pointsText;

    /// <summary>
    /// Sets the member's details while the figure is hidden and turns the blocks; Reveal must
    /// follow to show who it is.
    /// </summary>
    public void Raise(ClubMemberModel member, bool isChampion)
    {
        GameObject.SetActive(true);
        contributor!.GameObject.SetActive(false);
        // The crown follows the champion flag, which the caller works out from club size and
        // contribution.
        face!.SetSpriteById(member.picId, fbId: member.facebookId, enableCrown: isChampion);
        (nameText!.Text, pointsText!.Text) = (member.Name, $"{member.totalContribution:n0}");
        AnimatorHelper.PlayAnimation(totem, "RotateBlock");
    }

    public void Reveal()
    {
        contributor!.GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(contributor, "Show");
    }
}

/// <summary>A chest in its net of vines.</summary>
public class TreasureChestController : Component
{
    public Animator? anim;
    public Image? chest;

    /// <summary>
    /// Null hides the chest and leaves its picture as it was.
    /// </summary>
    public void Tie(GiftBoxCfg? box)
    {
        GameObject.SetActive(box != null);
        ShowKind(box);
    }

    /// <summary>
    /// Doesn't activate the object, so it counts on Tie having shown this chest with a box before.
    /// </summary>
    public void Free(GiftBoxCfg box)
    {
        ShowKind(box);
        AnimatorHelper.PlayAnimation(anim, "Free");
    }

    private void ShowKind(GiftBoxCfg? box)
    {
        // If the reward data isn't there, the picture is cleared, not kept.
        if (box != null)
            chest!.Sprite = GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(box.giftboxType);
    }
}
