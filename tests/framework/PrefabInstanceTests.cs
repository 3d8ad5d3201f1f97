/*
 * Tests placeholders that load a screen on demand. Use asks for ShopScreen and records a name when
 * the caller is answered, while host.Step lets the loading proceed. AssertWaiting then compares
 * the three signs of a wait: a blocked back button, the spinner and the download tracker. The
 * constructor supplies a working template and builds the placeholder; tests for failures replace
 * the template or its path before asking. ShopScreen.Inst is static and tells whether a screen
 * stands.
 */
namespace Tests.Framework;

/// <summary>Screens that are loaded when somebody asks for them; the player waits no longer than he must.</summary>
public sealed class PrefabInstanceTests : IDisposable
{
    /// <summary>
    /// With ManualActivation nothing loads until someone asks. The locator ties the name ShopScreen
    /// to this placeholder, which is how UseType finds it before any such component exists.
    /// </summary>
    private const string Placeholder =
        """
        <object name="Screens">
          <object name="Placeholder">
            <LazyAsset resourcePath="shop"/>
            <PrefabInstance lazyPrefab="." asyncLoading="true" instantiateTiming="ManualActivation" onFailure="WaitForNextFrame"/>
            <PrefabInstanceLocator typeKeys="ShopScreen" values="."/>
          </object>
        </object>
        """;

    private readonly GameHost host = new();

    /// <summary>Its settings stand in the game's own content.</summary>
    private readonly VexoApplication application = new(new DesktopPlatform());
    private readonly ContentFolder content = new();
    private readonly GameObject screens;
    private readonly List<string> heard = [];
    private int backPresses;

    public PrefabInstanceTests()
    {
        content.Template("shop", """<object name="Shop"><ShopScreen/></object>""");
        screens = content.Build(Placeholder);
        application.AddHardwareBackEventCallback(() => backPresses++);
    }

    public void Dispose()
    {
        host.Dispose();
        content.Dispose();
    }

    [Fact]
    public void A_screen_loads_for_all_who_ask_and_can_be_unloaded_and_opened_again()
    {
        // Both ask before a frame has run, so they share one load: they are answered in order and
        // a single ShopScreen exists.
        Use("first");
        Use("second");
        AssertWaiting(true);
        host.Step(3);
        Assert.Equal(["first", "second"], heard);
        AssertWaiting(false);
        Assert.Single(SceneManager.FindComponents<ShopScreen>());

        // The screen stands already, so the answer comes within the call, without a frame.
        Use("third");
        Assert.Equal("third", heard[^1]);

        Assert.True(PrefabInstance.UnloadInstance(ShopScreen.Inst));
        // The unloaded screen is gone after the next frame, and asking again starts a new load.
        host.Step();
        Assert.Null(ShopScreen.Inst);

        Use("fourth");
        host.Step(3);
        Assert.Equal("fourth", heard[^1]);
        AssertWaiting(false);
    }

    [Fact]
    public void A_screen_that_cannot_be_loaded_gives_the_back_button_back()
    {
        // No template has this name, so the load fails. Only the caller who passed callOnFailure
        // hears of it, but the wait ends for both.
        screens.GetComponentInChildren<LazyAsset>()!.resourcePath = "nowhere";
        Use("never");
        Use("all the same", true);
        host.Step(3);
        Assert.Equal(["all the same"], heard);
        AssertWaiting(false);
    }

    /// <summary>Whoever waits for it may have closed the clouds, and has to open them.</summary>
    [Theory]
    [InlineData("""<object name="Shop"><ShopScreen price="5"/></object>""")]
    [InlineData("""<object name="Shop"><FragileScreen/></object>""")]
    public void One_that_cannot_be_built_is_reported(string template)
    {
        content.Template("shop", template);
        Use("all the same", true);
        host.Step(3);
        Assert.Equal(["all the same"], heard);
        AssertWaiting(false);
    }

    [Fact]
    public void So_does_one_whose_place_goes_away_while_it_loads()
    {
        Use("never");
        // The placeholder is destroyed in the middle of its load: the caller is never answered,
        // yet the back button, spinner and tracker must be released.
        EngineObject.Destroy(screens);
        host.Step(3);
        Assert.Empty(heard);
        AssertWaiting(false);
    }

    [Fact]
    public void While_its_place_is_hidden_a_screen_does_not_load_and_the_player_waits()
    {
        screens.SetActive(false);
        Use("late");
        // However long the place stays hidden, the wait isn't given up; three frames suffice once
        // it is shown.
        host.Step(200);
        AssertWaiting(true);
        screens.SetActive(true);
        host.Step(3);
        Assert.Equal(["late"], heard);
        AssertWaiting(false);
    }

    [Fact]
    public void One_who_fails_after_the_load_keeps_nobody_from_his_screen_and_is_not_called_again()
    {
        var placeholder = PrefabInstance.FindByType<ShopScreen>()!;
        // The placeholder must survive its first use, since UnloadType and a second load follow.
        placeholder.selfDestruct = PrefabInstance.DestructionMode.KeepAround;
        placeholder.Instantiate(_ =>
        {
            heard.Add("bad");
            throw new InvalidOperationException("bad");
        });
        Use("good");
        host.Step(3);
        PrefabInstance.UnloadType<ShopScreen>();
        Use("again");
        host.Step(3);
        // One "bad" in spite of two loads: a callback is spent after its call, even if it threw.
        Assert.Equal(["bad", "good", "again"], heard);
    }

    [Fact]
    public void What_was_moved_into_a_screen_outlives_it_and_stays_hidden()
    {
        Use("shop");
        host.Step(3);
        var guest = new GameObject("Guest");
        // Moving the guest by this method, not by Transform.SetParent, is what the test relies on
        // to have it rescued when the screen is unloaded.
        PrefabInstance.SetParent(guest.Transform, ShopScreen.Inst!.Transform);
        ShopScreen.Inst.GameObject.SetActive(false);
        PrefabInstance.UnloadInstance(ShopScreen.Inst);
        host.Step();
        Assert.True(guest.Exists());
        Assert.False(guest.ActiveInHierarchy);
        // The guest ends up in an inactive pocket under the placeholder's root, so it doesn't
        // suddenly appear when its screen goes.
        Assert.Equal("Screens(Clone)/disabled_pocket/Guest", guest.Path);
    }

    /// <summary>
    /// The first delegate tells whether the screen is there already; the second runs once it is.
    /// </summary>
    private void Use(string name, bool callOnFailure = false) =>
        PrefabInstance.UseType<ShopScreen>(static () => ShopScreen.Inst.Exists(), () => heard.Add(name), callOnFailure);

    /// <summary>
    /// Sending the back event is itself the probe. It raises backPresses when nobody waits, so the
    /// difference is compared and not the total.
    /// </summary>
    private void AssertWaiting(bool expected)
    {
        var before = backPresses;
        application.SendHardwareBackEvent();
        Assert.Equal(expected ? 0 : 1, backPresses - before);
        Assert.Equal(expected, application.IsSpinner);
        Assert.Equal(expected, DownloadProgressTracker.ShowCount > 0);
    }
}

[CanUnloadPrefabInstance]
public sealed class ShopScreen : Component
{
    public static ShopScreen? Inst { get; private set; }

    /// <summary>
    /// Runs when the component wakes, not when it is added to an inactive object, so Inst also
    /// shows whether a hidden screen was initialised.
    /// </summary>
    protected internal override void OnCreated() => Inst = this;

    protected internal override void OnDestroyed() => Inst = null;
}

public sealed class FragileScreen : Component
{
    /// <summary>
    /// A field initializer runs during construction, so with no ShopScreen the object can't even be
    /// created.
    /// </summary>
    private readonly string name = ShopScreen.Inst!.Name;

    public override string ToString() => name;
}
