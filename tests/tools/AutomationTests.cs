using Brontal.Quorrel;
using Halcyra.AutomatedTesting;
using Tests.Framework;
using static Brontal.Quorrel.QuorrelCommand;

namespace Tests.Tools;

public sealed class AutomationTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("  Give   coins 100 ", "give", "coins,100")]
    [InlineData("give coins", "give", "coins")]
    [InlineData("RESET", "reset", "")]
    [InlineData("   ", null, null)]
    [InlineData("take coins", null, null)]
    [InlineData("fail now", null, null)]
    public void A_command_line_reaches_the_handler_of_its_verb(string line, string? verb, string? arguments)
    {
        (string, string)? heard = null;
        CustomCommandRegistry.RegisterCommand("give", static _ => Assert.Fail("A later handler replaces this one"));
        CustomCommandRegistry.RegisterCommand("GIVE", words => heard = ("give", string.Join(',', words)));
        CustomCommandRegistry.RegisterCommand("Reset", words => heard = ("reset", string.Join(',', words)));
        CustomCommandRegistry.RegisterCommand("fail", static _ => throw new InvalidOperationException("inside"));

        Assert.Equal(verb != null, CustomCommandRegistry.ExecuteCommand(line));
        Assert.Equal(verb == null ? null : (verb, arguments!), heard);
        Assert.Equal(verb == null, host.Entries.Exists(static entry => entry.Type == LogType.Error));
    }

    public static TheoryData<QuorrelCommand, string> Targets => new()
    {
        { new QuorrelCommand { TargetAutomationId = "7", TargetNamedTag = "shop" }, "Automation Tagged" },
        { new QuorrelCommand { TargetNamedTag = "shop", OriginalTargetName = "Door", TargetIndex = 2 }, "Named Tag \"shop\" (Door) at collection index 2" },
        { new QuorrelCommand { TargetHierarchyPath = new HierarchyPath(), TargetPath = "Hud/Coins" }, "Path Hud/Coins" },
        { new QuorrelCommand { TargetText = "Play", TargetIndex = -1 }, "Element labeled \"Play\"" },
        { new QuorrelCommand { TargetIndex = 1 }, " at collection index 1" },
        { new ClickTextElementCommand { TargetText = "Play", TargetIndex = 3, TargetPath = "Hud" }, "Text \"Play\" index 3" },
    };

    [Theory]
    [MemberData(nameof(Targets))]
    public void A_command_says_what_it_is_aimed_at(QuorrelCommand command, string expected) => Assert.Equal(expected, command.TargetDisplayName);

    [Fact]
    public void Every_kind_survives_being_kept_as_a_record()
    {
        foreach (var type in Enum.GetValues<QuorrelCommandType>())
        {
            var command = CreateCommand(type);
            var hasClass = type is < QuorrelCommandType.ClickWidget or > QuorrelCommandType.PopulateNguiInputField;
            Assert.Equal(hasClass ? type : default, command.CommandType);
            (command.CommandType, command.Timeout, command.CommandData, command.NumberOfCommandsToSkipOnFailure) = (type, 12.25f, "Open;a;b", 3);
            var again = command.ToSerializableBase().Instantiate();
            Assert.Equal(command.GetType(), again.GetType());
            Assert.Equal((type, 12.2f, "Open;a;b", 3), (again.CommandType, again.Timeout, again.CommandData, again.NumberOfCommandsToSkipOnFailure));
            Assert.Equal(command.CommandName, again.CommandName);
        }
        Assert.Equal("Invoke Open", new CustomMethodCommand { CommandData = "Open;a;b" }.CommandName);
        var strict = new QuorrelCommand { NumberOfCommandsToSkipOnFailure = 3, SucceedImmediatelyOnFailure = true };
        Assert.Equal((0, true), (strict.NumberOfCommandsToSkipOnFailure, strict.SucceedImmediatelyOnFailure));
    }

    [Fact]
    public void A_path_finds_its_object_among_others_of_the_name()
    {
        var menu = new GameObject("Menu");
        foreach (var name in (string[])["Item", "Gap", "Item", "Item"])
            new GameObject(name).Transform.SetParent(menu.Transform);
        var third = menu.Transform.GetChild(3).GameObject;
        var path = new HierarchyPath(third);
        Assert.Equal("Menu:0/Item:2", path.ToString());
        Assert.Same(third, path.Find());
        SceneManager.KeepAcrossLoads(menu);
        Assert.Null(path.Find());
        Assert.Same(third, new HierarchyPath(third).Find());
        path.sceneName = "elsewhere";
        Assert.Null(path.Find());
        Assert.Contains(host.Entries, static entry => entry.Message.Contains("requires scene [elsewhere]"));

        var collection = menu.AddComponent<QuorrelCollection>();
        var tag = third.AddComponent<CollectionItemIndexTag>();
        Assert.Same(collection, QuorrelCollection.FindCollectionParent(third));
        Assert.Equal((4, -1, -1), (tag.ComputeIndex(collection), tag.ComputeIndex(null), tag.ComputeIndex(tag)));
        Assert.Same(third, CollectionTargeting.GetIndexedCollectionItem(menu, 1));
        Assert.Null(CollectionTargeting.GetIndexedCollectionItem(menu, 0));
        TaggingToolsRuntime.AddAutomationTag(third);
        TaggingToolsRuntime.AddNamedTargetTag(third, "third");
        Assert.False(TaggingToolsRuntime.HasNamedTargetTag(third));
    }

    [Fact]
    public void The_panel_edits_a_test_command_by_command()
    {
        var test = QuorrelTest.Instantiate();
        test.AddCommand(QuorrelCommandType.ClickElement);
        test.AddTest();
        test.AddAssertion();
        var (label, field, toggle, next, previous) = (Make<Label>(), Make<InputField>(), Make<Toggle>(), Make<Button>(), Make<Button>());
        var panel = Make<CanvasGroup>().GameObject.AddComponent<QuorrelEditCommandPanel>();
        Component[] parts = [label, field, toggle, next, previous];
        foreach (var (member, part) in StoredMembers.Of(typeof(QuorrelEditCommandPanel)).Where(static member => member.Name[0] == '_').Zip(parts))
            member.Set(panel, part);
        host.Step();
        Assert.False(panel.IsVisible);

        panel.Show(test);
        Assert.Equal(("Command 1 of 3: Click ", "30.0", true), (label.Text, field.Text, toggle.IsOn));
        Assert.Equal((true, false, true), (panel.IsVisible, previous.Interactable, next.Interactable));
        field.Text = "12.25";
        field.Text = "soon";
        toggle.IsOn = false;
        Assert.Equal((12.2f, false), (test.Commands[0].Timeout, test.Commands[0].IsRequired));
        for (var i = 0; i < 3; i++)
            next.Click();
        Assert.Equal("Command 3 of 3: Assert  ", label.Text);
        panel.DeleteCommand();
        Assert.Equal("Command 2 of 2: Execute Test  ", label.Text);
        for (var i = 0; i < 3; i++)
            panel.DeleteCommand();
        Assert.Equal((0, "", false, false), (test.Commands.Count, field.Text, toggle.IsOn, next.Interactable));
    }

    [Fact]
    public void Who_listens_shows_the_end_of_a_test_instead_of_the_panel()
    {
        var label = Make<Label>();
        var panel = Make<CanvasGroup>().GameObject.AddComponent<QuorrelUserFeedback>();
        StoredMembers.Of(typeof(QuorrelUserFeedback)).Single(static member => member.Type == typeof(Label)).Set(panel, label);
        host.Step();
        var test = QuorrelTest.Instantiate();
        test.Name = "Smoke";
        panel.DoOnTestSuccess(test);
        Assert.Equal(("Quorrel test \"Smoke\" completed successfully.", true), (label.Text, panel.IsVisible));

        var heard = new List<(string, bool)>();
        Action<string, bool> listener = (message, isError) => heard.Add((message, isError));
        QuorrelUserFeedback.OnFeedbackShown += listener;
        panel.DoOnTestFailure(test, null);
        QuorrelUserFeedback.OnFeedbackShown -= listener;
        Assert.Equal([("Test \"Smoke\" failed : \n", true)], heard);
        Assert.False(panel.IsVisible);

        var (target, lost) = (Make<Image>(), Make<Image>());
        target.Color = lost.Color = new Color(0, 1, 0, 0.5f);
        panel.StartRoutine(panel.HighlightTestFailureObject(target.GameObject));
        panel.StartRoutine(panel.HighlightTestFailureObject(lost.GameObject));
        host.Step(5);
        Assert.InRange(target.Color.r, 0.3f, 0.6f);
        EngineObject.DestroyNow(lost.GameObject);
        host.Step(110);
        Assert.Equal(new Color(0, 1, 0, 0.5f), target.Color);
        Assert.Empty(host.Exceptions);
    }

    [Fact]
    public void A_phone_tells_its_launch_once()
    {
        var before = BaseAutomationConfigProvider.LaunchText;
        try
        {
            BaseAutomationConfigProvider.LaunchText = static name => name == "harboryUrl" ? "https://farm.invalid/my\\ run" : "x7";
            var phone = new MobileAutomationConfigProvider { HarboryUrl = "too early" };
            Assert.Equal(("https://farm.invalid/my run/", 0, "x7"), (phone.HarboryUrl, phone.AutomationRunNumber, phone.RunId));
            BaseAutomationConfigProvider.LaunchText = static _ => "8";
            Assert.Equal((0, "x7"), (phone.AutomationRunNumber, phone.RunId));
        }
        finally
        {
            BaseAutomationConfigProvider.LaunchText = before;
        }
        Assert.Null(new MobileAutomationConfigProvider().RunId);
        Assert.Contains(host.Entries, static entry => entry.Message.StartsWith("Quorrel: Failed to load variable 'runId'"));
        Assert.Equal(0.85f, QuorrelSettings.Instance?.MinSecondsBetweenActions);
        Assert.Equal("https://own.invalid/", new QuorrelSettings { CustomQuorrelServicesApiRoot = " https://own.invalid " }.HarboryUrl);
        Assert.Equal("https://automation.invalid/", new QuorrelSettings { CustomQuorrelServicesApiRoot = "  " }.HarboryUrl);
        Assert.False(AutomationConfigProvider.IsAwsDeviceFarmEnvironment);
        Assert.False(AutomatedTestingInfo.Context.IsInTestMode());
    }

    [Fact]
    public void The_summary_counts_each_test()
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "results");
        var publisher = new SessionSummaryPublisher();
        publisher.PublishSuccess("Shop", 1, file + ".xml", [], null);
        publisher.Finish(
        [
            new TestResultSummary { TestName = "Shop", NumberOfSuccesses = 3, NumberOfFailures = 1, SummaryMessage = "slow" },
            new TestResultSummary { TestName = "Door", ParentName = "Shop", SummaryMessage = "never run" },
        ], []);
        Assert.Equal("Shop 3/4 (75 %) passed\n\tslow\n\tDoor 0/0 (100 %) passed\n\t\tnever run\n", File.ReadAllText(file + ".txt"));
        Directory.Delete(Path.GetDirectoryName(file)!, true);
    }

    [Fact]
    public void The_marker_shows_the_clock_in_bits()
    {
        var pixels = new byte[36 * 4];
        FrameSynchMarkerVisual.Write(pixels, 250);
        Assert.Equal([5, 7, 8, 9, 10, 11], Enumerable.Range(0, 36).Where(pixel => pixels[pixel * 4] == 255));
    }

    [Fact]
    public void A_later_launch_goes_on_where_the_run_had_got_to()
    {
        var (folder, launch) = (Application.DataFolder, BaseAutomationConfigProvider.LaunchText);
        Application.DataFolder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            BaseAutomationConfigProvider.LaunchText = static _ => "2";
            AutomationConfigProvider.ActiveProvider = new MobileAutomationConfigProvider();
            new QuorrelRunMetricSet { metricName = "fps", sampleTimes = [3, 41.5f], sampleValues = [60, 0] }.Save();
            Assert.Equal(42.5f, QuorrelRunMetricSet.CurrentRunTimeOffset);
            var now = new QuorrelRunMetricSet { metricName = "fps", sampleTimes = [0, 2], sampleValues = [30, 31] };
            now.Merge(QuorrelRunMetricSet.Load());
            Assert.Equal([3, 41.5f, 0, 44.5f], now.sampleTimes!);
            Assert.Equal([60, 30, 31], now.sampleValues!);

            File.WriteAllText(Path.Combine(Application.DataFolder, "QuorrelMetricSet.dat"), "{ half");
            Assert.Null(QuorrelRunMetricSet.Load());
            Assert.Null(QuorrelRunMetricSet.Load());
            Assert.Single(host.Entries, static entry => entry.Type == LogType.Error);
        }
        finally
        {
            TestFolder.Remove(Application.DataFolder);
            (Application.DataFolder, BaseAutomationConfigProvider.LaunchText) = (folder, launch);
            AutomationConfigProvider.ActiveProvider = new EmptyAutomationConfigProvider();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_scene_asks_only_who_wants_to_be_asked(bool wantsToBeAsked)
    {
        var (scenes, source) = (SceneManager.BuildScenes, SceneManager.Source);
        SceneManager.BuildScenes = ["next"];
        SceneManager.Source = static _ => [];
        try
        {
            AutomatedTestingStartupScript.ShowOnStart = wantsToBeAsked;
            var (go, always) = (Make<Button>(), Make<Toggle>());
            var script = new GameObject("Ask").AddComponent<AutomatedTestingStartupScript>();
            (script.ContinueButton, script.AlwaysShowOnStartupToggle) = (go, always);
            host.Step(3);
            if (wantsToBeAsked)
            {
                Assert.True(go.IsActiveAndEnabled);
                always.IsOn = false;
                go.Click();
                host.Step(2);
            }
            Assert.Equal("next", SceneManager.ActiveScene.Name);
            Assert.False(script.Exists() || AutomatedTestingStartupScript.ShowOnStart);
            Assert.Empty(host.Exceptions);
        }
        finally
        {
            (SceneManager.BuildScenes, SceneManager.Source) = (scenes, source);
            Preferences.Delete("automatedtesting.startupscript.showonstart");
        }
    }

    private static T Make<T>() where T : Component => new GameObject(typeof(T).Name, typeof(RectTransform), typeof(T)).GetComponent<T>()!;
}
