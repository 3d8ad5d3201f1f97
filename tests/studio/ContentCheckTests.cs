/*
 * Runs ContentCheck over the game's own content, which must be without faults, and over small
 * broken folders, whose faults must be told. Further tests compare tables, texts and templates
 * with each other. Resources.Folder is shared by the whole process: the constructor opens the real
 * content, some tests turn the folder to a temporary one, and Dispose puts back what was set
 * before.
 */
using Studio;

namespace Tests.Studio;

public sealed class ContentCheckTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());
    /// <summary>
    /// Field initializers run before the constructor's body, so this is the folder from before
    /// GameContent.Open.
    /// </summary>
    private readonly string before = Resources.Folder;

    public ContentCheckTests() => GameContent.Open();

    public void Dispose()
    {
        Resources.Folder = before;
        Resources.UnloadAll();
        host.Dispose();
    }

    [Fact]
    public void AllContentIsSound()
    {
        var faults = ContentCheck.Faults(out var count);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        // A check that found no files would report no faults either, so it must also have looked
        // at something.
        Assert.True(count > 10);
    }

    /// <summary>Chests, wheels and what the animals get have shows of their own.</summary>
    [Fact]
    public void EachPrizeThatComesAloneSaysWhatItIsGoodFor()
    {
        // Whole lines are gathered, so a key is found only where it stands alone on its line.
        var keys = Directory.GetFiles(Path.Combine(Resources.Folder, "texts"), "*.txt").SelectMany(File.ReadLines).ToHashSet();
        var prizes = Resources.Load<RewardCfgDB>("tables/rewardCfg")!.rewardBases.Where(static one =>
            one.rewardType is not (RewardType.CHEST or RewardType.WHEEL) && !$"{one.rewardType}".StartsWith("ANIMAL_SANCTUARY"));
        Assert.Equal([], prizes.Select(static one => RewardItem.GetLocalizedDescrptionKey(one.rewardType, one.rewardSubtype ?? "")).Where(key => !keys.Contains(key)));
    }

    /// <summary>A lesson without an entry counts as given: nobody would miss it, and what waits for it would come unexplained.</summary>
    [Fact]
    public void EveryLessonOfTheGuideHasItsWordsAndWhatHePointsAt()
    {
        // These names may go without a lesson; they are taken out of the comparison below.
        string[] neverGiven = ["ONBOARDING_BOOSTER_TUTORIAL", "ONBOARDING_TUTORIAL_LEVEL_1_2", "ISLAND0a_LEVEL_2_STOCK_1"];
        // The names come from three places: the constants of the key class, the boosters of the
        // new onboarding, and the table of booster tutorials. Constants ending in _CFG_KEY are
        // left out.
        var names = typeof(LorvaneFtueKeys).GetFields().Where(static key => !key.Name.EndsWith("_CFG_KEY", StringComparison.Ordinal))
            .Select(static key => (string)key.GetValue(null)!)
            .Concat(new LorvaneOnboardingConfig().boostersToTutorialKeyForNewOnboarding.Values)
            .Concat(Resources.Load<BoosterTutorialConfigDB>("tables/boosterTutorialConfigDB")!.boosterTutorialCfgs.Select(static lesson => lesson.ftueCategory));
        var lessons = Resources.Load<LorvaneFtueCfgDB>("tables/lorvaneFtueDBCfg")!.ftues;
        // A lesson that exists but has no screens is treated like a missing one.
        Assert.Equal([], names.Distinct().Except(lessons.Where(static lesson => lesson.screens.Length > 0).Select(static lesson => lesson.name)).Except(neverGiven));

        var texts = TextFiles.Load();
        // All templates are joined into one text, because a lesson may point at an object in any
        // of them.
        var scenery = string.Concat(Directory.GetFiles(Resources.Folder, "*.xml", SearchOption.AllDirectories).Select(File.ReadAllText));
        // The sanctuary marks its places while it is built.
        foreach (var entry in lessons.SelectMany(static lesson => lesson.screens).Where(static entry => entry.source != LorvaneFtueCfgDB.FTUE_SOURCE.ANIMAL_SANCTUARY))
        {
            Assert.True(texts.LookupByIDEvenIfUncached(entry.message) != null, $"{entry.id} has no words");
            // This compares text and not XML: name and tag must stand side by side in this order,
            // or the object is not found.
            Assert.All(entry.highlightObjs, lit => Assert.Contains($"name=\"{lit}\" tag=\"HighlightTag\"", scenery));
            if (entry.needFinger && entry.fingerLocationContext.Length > 0)
                Assert.Contains($"locationContext=\"{entry.fingerLocationContext}\"", scenery);
        }
    }

    /// <summary>Letters shrink until they fit, but not below a label's least size.</summary>
    [Fact]
    public void EveryLabelHasRoomForItsTextInEveryLanguage()
    {
        var texts = TextFiles.Load();
        var screen = new GameObject("screen", typeof(RectTransform));
        // What is put under an inactive parent stays inactive too, so the labels must be searched
        // for with true, which includes inactive ones.
        screen.SetActive(false);
        screen.RectTransform.SizeDelta = new Vector2(1280, 720);
        var cramped = new SortedSet<string>(StringComparer.Ordinal);
        // Only labels count that may shrink, have a width and hold the key of a known text. The
        // row is fetched before the loop over the languages overwrites the label's text, which was
        // the key.
        foreach (var template in ContentCheck.FilesIn("templates", "*.xml"))
            foreach (var label in EngineObject.Instantiate(Resources.Load<GameObject>(template)!, screen.Transform).GetComponentsInChildren<Label>(true))
                if (label.BestFit && label.MinSize < label.FontSize && label.Area.width > 0 && texts.LookupByIDEvenIfUncached(label.Text) is { } row)
                    foreach (var language in Enum.GetValues<Language>())
                    {
                        label.Text = ReadableText.GetTextGetter(language)(row);
                        // Reaching the least size already counts as cramped, even if the text just
                        // fits: with a least size of 12, a shown size of 12 is told and 12.5 is
                        // not.
                        if (label.ShownSize < label.MinSize + 0.01f)
                            cramped.Add($"{template}: {label.GameObject.Path}: {label.Text}");
                    }
        Assert.True(cramped.Count == 0, string.Join('\n', cramped));
    }

    [Fact]
    public void EveryFaultIsToldWithFileAndLine()
    {
        Resources.Folder = Directory.CreateTempSubdirectory("content").FullName;
        Directory.CreateDirectory(Path.Combine(Resources.Folder, "templates"));
        Write("picture.xml", "<object>\n<SpriteRenderer Sprite=\"cards/unicorn\"/></object>");
        Write("field.xml", "<object>\n\n<SpriteRenderer Colour=\"#FFF\"/></object>");
        Write("broken.xml", "<object>");
        var faults = ContentCheck.Faults(out _);
        // Exactly three faults are allowed, in the order of the file names and not in that of
        // writing.
        Assert.Collection(faults,
            fault => Assert.Contains("broken.xml:1: ", fault),
            fault => Assert.Contains("field.xml:3: SpriteRenderer has no 'Colour'", fault),
            fault => Assert.Contains("picture.xml:2: There is no Sprite 'cards/unicorn'", fault));
        Directory.Delete(Resources.Folder, true);
    }

    /// <summary>The rows of a table may lie in several files.</summary>
    [Fact]
    public void ANameThatStandsTwiceIsTold()
    {
        Resources.Folder = Directory.CreateTempSubdirectory("content").FullName;
        // The innermost folder is created and its parent taken, so boxes.json and the folder boxes
        // lie side by side and form one table.
        var tables = Directory.CreateDirectory(Path.Combine(Resources.Folder, "data", "tables", "boxes")).Parent!.FullName;
        Directory.CreateDirectory(Path.Combine(Resources.Folder, "backend"));
        File.WriteAllText(Path.Combine(tables, "boxes.json"), """{ "items": [{ "itemId": "shell", "most": 1 }, { "itemId": "pearl", "most": 1 }] }""");
        File.WriteAllText(Path.Combine(tables, "boxes", "more.json"), "{'items':[\n{'itemId':'coral'},\n{'itemId':'shell'}]}".Replace('\'', '"'));
        // Here a property repeats within one object, which is a different case from two rows with
        // one id.
        File.WriteAllText(Path.Combine(Resources.Folder, "backend", "letter.json"), """{ "title": "a", "title": "b" }""");
        var faults = ContentCheck.Faults(out _);
        Assert.Contains(faults, static fault => fault.Contains("more.json:3: 'shell' stands in 'items' twice"));
        Assert.Contains(faults, static fault => fault.Contains("letter.json:1: 'title' stands here twice"));
        Directory.Delete(Resources.Folder, true);
    }

    /// <summary>
    /// A row gives the expected fault, then the attributes of the root and of the view, the content
    /// of the panel, and the attributes of showCfg.
    /// </summary>
    [Theory]
    [InlineData("must sit above its panel", "", "panel='.'", "")]
    [InlineData("must be on an active object", "active='false'", "panel='panel'", "<Animator/>")]
    [InlineData("needs an animator", "", "panel='panel'", "")]
    [InlineData("has no state 'Appear'", "", "panel='panel'", "<Animator/>", "showAnimName='Appear'")]
    [InlineData("Idle never reaches Exit", "", "panel='panel'", "<Animator/>", "hideAnimName='Idle'")]
    [InlineData("would unload what is not its own", "", "panel='panel'", "<Animator/><object><GenericLossAversionView panel='inner'/><object name='inner'><Animator/></object></object>")]
    public void ScreensThatWouldNeverComeOrGoAreTold(string fault, string root, string controller, string panel, string show = "")
    {
        // This comes before the folder is changed, since the temporary one holds nothing but the
        // template written below.
        AnimatorStates.Load(AnimatorStates.Shared);
        Resources.Folder = Directory.CreateTempSubdirectory("content").FullName;
        Directory.CreateDirectory(Path.Combine(Resources.Folder, "templates"));
        Write("screen.xml", $"<object {root}><GenericLossAversionView {controller}><showCfg {show}/></GenericLossAversionView><object name='panel'>{panel}</object></object>");
        // Single also demands that the one mistake brings no second fault with it.
        Assert.Contains(fault, Assert.Single(ContentCheck.Faults(out _)));
        Directory.Delete(Resources.Folder, true);
    }

    /// <summary>
    /// Resources.Folder must already point to a temporary folder with "templates" in it; the folder
    /// is not created here, and otherwise the file would land in the real content.
    /// </summary>
    private static void Write(string file, string text) => File.WriteAllText(Path.Combine(Resources.Folder, "templates", file), text);
}
