/*
 * Checks the tutorials from their stored progress up to the views that show them.
 * LorvaneFtueController keeps categories of screens, FtueDataMgr builds flows of linked states,
 * and handlers form a chain in which each link teaches or passes on. Tests that need the game open
 * a DealtTable first and put their own configuration on LorvaneGlobals.Inst before they make the
 * object that reads it. Progress outlives a controller, so categories are reset before use. Where
 * a view is shown, the count of pauses on the back button has to come back to zero.
 */
using LorvaneGame.FTUE;
using Tests.Game;
using static LorvaneFtueCfgDB;

namespace Tests.Home;

public class FeatureTutorialTests
{
    /// <summary>
    /// Category names match whatever their case: "volcano" finds "Volcano" and "CLUBS" finishes
    /// "Clubs".
    /// </summary>
    [Fact]
    public void Screens_come_in_turn_once_what_they_require_has_been_seen()
    {
        using var table = new DealtTable();
        LorvaneGlobals.Inst!.lorvaneFtueDBCfg = new LorvaneFtueCfgDB
        {
            ftues =
            [
                new CategoryCfg { name = "Clubs", screens = [new LorvaneFtueCfg { id = "clubs" }] },
                new CategoryCfg
                {
                    name = "Volcano",
                    requirements = "Clubs",
                    screens = [new LorvaneFtueCfg { id = "smoke" }, new LorvaneFtueCfg { id = "fire", syncMethod = SyncMethod.PLAYER }],
                },
            ],
        };
        var tutorials = new LorvaneFtueController();
        // Progress is stored outside the controller, as the second one below shows, so both
        // categories begin as unseen.
        tutorials.ResetFTUE("Clubs");
        tutorials.ResetFTUE("Volcano");
        // Volcano requires Clubs, which nobody has finished yet, so there is nothing to show.
        Assert.Null(tutorials.CheckShow("volcano"));

        tutorials.FinishCategory("CLUBS");
        Assert.Equal("smoke", tutorials.CheckShow("volcano")!.id);
        tutorials.Finish(tutorials.CheckShow("volcano")!);

        // The next start remembers it.
        tutorials = new LorvaneFtueController();
        Assert.Equal("fire", tutorials.CheckShow("volcano")!.id);
        // With "smoke" seen and "fire" still open, the category is started but not finished.
        Assert.Equal((true, false), (tutorials.IsCategoryStarted("volcano"), tutorials.IsCategoryFinished("volcano")));
        // Finishing the category settles "fire" too, though it was never finished by itself.
        tutorials.FinishCategory("volcano");
        Assert.Null(tutorials.CheckShow("volcano"));
    }

    [Theory]
    [InlineData("none", "PF_LVL001")]
    [InlineData("text", "PF_LVL001")]
    [InlineData("section", "PF_OTHER")]
    public void The_first_layouts_are_the_backends_where_it_names_them(string answer, string first)
    {
        // The backend may leave the key out, send text where a section belongs, or send a section
        // that names one layout out of two.
        Dictionary<string, object?> data = answer switch
        {
            "text" => new() { [FtueNetConfig.CONFIGKEY] = "broken" },
            "section" => new() { [FtueNetConfig.CONFIGKEY] = new Dictionary<string, object?> { ["OnboardingLevel1Pf"] = "PF_OTHER" } },
            _ => [],
        };
        var config = new FtueNetConfig();
        config.ApplyConfiguration(data);
        // What the section doesn't name keeps its default, so PF_LVL002 and the false flag hold in
        // all three rows. Text in place of a section counts as no answer and doesn't throw.
        Assert.Equal((first, "PF_LVL002", false), (config.OnboardingLevel1Pf, config.OnboardingLevel2Pf, config.UseNewOnboardingSequenceAndPf));
    }

    /// <summary>The club house was explained by the guide's dialog before; who has seen that isn't told again.</summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    public void A_tutorial_shows_once(bool hadOldOne, bool hasSeenOldOne, bool shows)
    {
        using var table = new DealtTable();
        // The two entries differ in case and in length. The flow asked for as "Club_House" has a
        // second state "b", so it comes from the later entry; the first one has a single state and
        // would leave nextFtueState null.
        LorvaneGlobals.Inst!.ftueDBCfg = new FtueCfgDB
        {
            ftues =
            [
                new() { name = "club_house", states = [new()] },
                new() { name = "CLUB_HOUSE", states = [new() { dialogLocalizationKey = "a" }, new() { dialogLocalizationKey = "b" }] },
            ],
        };
        LorvaneGlobals.Inst.lorvaneFtueDBCfg = new LorvaneFtueCfgDB
        {
            ftues = hadOldOne ? [new CategoryCfg { name = "CLUB_HOUSE", screens = [new LorvaneFtueCfg { id = "club_house_old" }] }] : [],
        };
        // The old progress is set through the shared service, while the FtueDataMgr below starts
        // with empty saved data. What stops the third row can therefore come only from the old
        // category.
        var old = Locator.Inst.GetRequiredService<LorvaneFtueController>();
        old.ResetFTUE("CLUB_HOUSE");
        if (hasSeenOldOne)
            old.FinishCategory("CLUB_HOUSE");
        var tutorials = new FtueDataMgr(new FTUESavedDataV2());

        Assert.Equal(shows, tutorials.ShouldShow("CLUB_HOUSE"));
        // A flow is built even where ShouldShow says no, so it is for the caller to ask first.
        var flow = tutorials.ConsructFtueFlowByFtueName("Club_House")!;
        Assert.Equal("b", flow.initialState!.nextFtueState!.dialogLocalizationKey);
        // Running this callback is what marks the tutorial as shown; building the flow doesn't.
        flow.finishedCallback!();
        Assert.Equal((false, true), (tutorials.ShouldShow("CLUB_HOUSE"), tutorials.IsFtueAlreadyShown("CLUB_HOUSE")));
        Assert.Null(tutorials.ConsructFtueFlowByFtueName("other"));
    }

    /// <summary>Each letter is a link: "y" teaches, "n" has nothing to teach, "!" fails.</summary>
    [Theory]
    [InlineData("nny", "y end")]
    [InlineData("yny", "y y end")]
    [InlineData("nn", "end")]
    [InlineData("y!y", "y end")]
    public void A_chain_always_ends_once(string links, string expected)
    {
        using var table = new DealtTable();
        List<string> log = [];
        var chain = links.Select(IFtueHandler (link) => new Link(link, log)).ToArray();
        // A link knows just the one after it, so the order of the letters is the order of
        // teaching.
        for (var i = 1; i < chain.Length; i++)
            chain[i - 1].SetNext(chain[i]);
        // In "yny" the first link teaches and passes on, the second declines and the third teaches
        // and ends. In "y!y" the failure of the second ends the chain at once, so the third isn't
        // reached, but "end" still comes.
        chain[0].TryHandle("info", () => log.Add("end"));
        Assert.Equal(expected, string.Join(' ', log));
    }

    /// <summary>A lost connection, or a screen that goes, sends the guide away before he is answered, or before he is seen.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void A_lesson_that_is_hidden_ends_and_comes_again_with_all_that_follows(int frames)
    {
        const string Lesson = AnimalSanctuaryFTUEService.FTUE_CATEGORY_CLUB_POINT;
        using var table = new DealtTable();
        var tutorials = Locator.Inst.GetRequiredService<LorvaneFtueController>();
        tutorials.ResetFTUE(Lesson);
        // The guide has to exist before the lesson starts, because it is reached through
        // LorvaneFtueView.Inst.
        EngineObject.Instantiate(Resources.Load<GameObject>("tutorials/guide"));
        List<string> log = [];
        var lesson = new AnimalSanctuaryClubPointFtueHandler(new AnimalSanctuaryFTUEService(UpdateMgr.Inst, tutorials), Neutral.Of<IAnimalSanctuaryManager>());
        // This link would log "y" if the chain went on after the lesson was hidden.
        lesson.SetNext(new Link('y', log));
        lesson.TryHandle("info", () => log.Add("end"));
        // 0 frames hide the guide before a single step has passed, 60 frames after one second.
        table.StepFor(frames / 60f, 1f / 60);

        LorvaneFtueView.Inst!.Hide();
        var back = (HardwareEventsUtils)Services.Of<IHardwareEventUtils>();
        // The end of the chain and the release of the back button need not fall in the same frame,
        // so both are waited for.
        table.StepUntil(() => log.Count > 0 && back.Pauses == 0);
        // "end" alone means that the following link was left out, and the unfinished category lets
        // the lesson come again.
        Assert.Equal(("end", false), (string.Join(' ', log), tutorials.IsCategoryFinished(Lesson)));
        table.AssertNoErrors();
    }

    /// <summary>Whoever has read them all may have something else to learn. The back button hears of it once.</summary>
    [Fact]
    public void The_guide_waits_until_all_messages_are_read()
    {
        using var table = new DealtTable();
        EngineObject.Instantiate(Resources.Load<GameObject>("tutorials/guide"));
        var dialogs = new GameObject("Dialogs").AddComponent<PopoutDialogMgr>();
        var (guide, back) = (LorvaneFtueView.Inst!, (HardwareEventsUtils)Services.Of<IHardwareEventUtils>());
        // The lesson is asked for between two messages, so it has one before it and one after it
        // to wait for.
        Tell();
        Teach("one");
        Tell();
        table.StepUntil(() => !dialogs.HasDialogToShow);
        // When the last message has gone, the guide is not up yet and has not taken the back
        // button.
        Assert.Equal((false, 0), (LorvaneFtueView.IsShowing(), back.Pauses));
        Teach("two");
        table.StepUntil(() => guide.IsAlreadyIdle);
        guide.Hide();
        table.StepUntil(static () => !LorvaneFtueView.IsShowing());
        // One more second gives a late second pause or release the time to show in the count.
        table.StepFor(1, 1f / 60);
        Assert.Equal(0, back.Pauses);

        void Tell() => dialogs.StartDialog(Read(), SequenceType.Normal, false, DialogType.ALERT, null);

        void Teach(string id) => guide.ShowWithCfg(new LorvaneFtueCfg { id = id, blockClick = BLOCK_CLICK.YES }, null, null, "");

        static System.Collections.IEnumerator Read()
        {
            yield return 0.5f;
        }
    }

    [Fact]
    public void Steps_point_at_things_and_give_the_back_button_back()
    {
        using var table = new DealtTable();
        new GameObject("Highlighter").AddComponent<Highlighter>().img = new GameObject("shade").AddComponent<Image>();
        var back = (HardwareEventsUtils)Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        var target = new GameObject("thing", typeof(RectTransform)) { Tag = "HighlightTag" };
        target.RectTransform.SizeDelta = new Vector2(200, 100);
        // The thing is 100 high around 550, so its top edge is at 600, and that is where the arrow
        // should stand.
        target.Transform.Position = new Vector3(200, 550, 0);
        var dialog = EngineObject.Instantiate(Resources.Load<GameObject>("tutorials/steps")).GetComponent<FtueDialogUIView>()!;
        table.Step();
        var ends = 0;
        var last = new FtueState { dialogLocalizationKey = "tip_islands", buttonLocalizationKey = "tip_ok" };
        dialog.Show(new FtueFlow
        {
            initialState = new() { highlightGOName = "thing", arrowOffSetY = 20, dialogLocalizationKey = "tip_ok", nextFtueState = last },
            finishedCallback = () => ends++,
        });
        table.StepUntil(() => dialog.IsAlreadyIdle);

        var room = ((RectTransform)dialog.arrowGOParent).Rect;
        var place = dialog.arrowGO!.RectTransform.AnchoredPosition;
        // Screen positions are scaled to the arrow's parent, then the step's own offset of 20 is
        // added. With a parent half as large as the screen, the arrow would be at (100, 320). The
        // comparison has no tolerance.
        Assert.Equal((200f / Screen.Width * room.width, 600f / Screen.Height * room.height + 20), (place.x, place.y));
        Assert.Equal((1, Text.Inst.TranslateIfContains("tip_ok")), (back.Pauses, dialog.dialogText.Text));

        dialog.OkButtonClicked();
        // The second step highlights nothing, so the arrow goes, and the flow isn't over until
        // this step is answered too.
        Assert.Equal((false, 0, Text.Inst.TranslateIfContains("tip_islands")), (dialog.arrowGO.ActiveSelf, ends, dialog.dialogText.Text));
        dialog.OkButtonClicked();
        // A click after the last step must neither call the callback again nor release the back
        // button twice.
        dialog.OkButtonClicked();
        Assert.Equal((1, 0), (ends, back.Pauses));
        table.AssertNoErrors();
    }

    private sealed class Link(char kind, List<string> log) : AbstractFtueHandler
    {
        /// <summary>
        /// "!" fails while it is being asked, before it has taught anything. "y" also wants the
        /// info unchanged, so a chain that lost it on the way would teach nothing.
        /// </summary>
        protected override bool ShouldHandle(object? additionalInfo) =>
            kind == '!' ? throw new InvalidOperationException() : kind == 'y' && additionalInfo is "info";

        /// <summary>
        /// A link with a successor hands the callback on and the last one calls it. Doing both
        /// would log "end" twice.
        /// </summary>
        protected override void Handle(object? additionalInfo, Action? doneCallback)
        {
            log.Add("y");
            if (NextHandler != null)
                HandleNext(additionalInfo, doneCallback);
            else
                doneCallback?.Invoke();
        }

        protected override void HandleNext(object? additionalInfo, Action? doneCallback) => NextHandler!.TryHandle(additionalInfo, doneCallback);
    }
}
