namespace Tests.UserInterface;

public sealed class ViewTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("summer", "sun", "hut")]
    [InlineData("winter", "snow", "hut")]
    [InlineData("unknown", "sun", "hut")]
    public void A_theme_changes_objects_and_references_and_leaves_nothing_behind(string theme, string shown, string hidden)
    {
        var view = MakeView();
        var (hut, sun) = (view.Transform.Find("hut")!.GameObject, view.Transform.Find("sun")!.GameObject);
        view.SetThemeFromList(["winter"]);
        view.SetThemeFromList([theme]);
        Assert.True(view.Transform.Find(shown)!.GameObject.ActiveSelf);
        Assert.False(view.Transform.Find(hidden)!.GameObject.ActiveSelf);
        Assert.Same(theme == "winter" ? hut : sun, view.Decoration);
        view.RemoveCurrentTheming();
        Assert.True(hut.ActiveSelf);
        Assert.False(sun.ActiveSelf || view.Transform.Find("snow")!.GameObject.ActiveSelf);
        Assert.Same(hut, view.Decoration);
    }

    [Fact]
    public void A_controller_dresses_its_view_whenever_that_wakes()
    {
        var view = MakeView();
        var controller = new ThemedController();
        controller.RegisterView(view);
        Assert.False(view.Transform.Find("snow")!.GameObject.ActiveSelf);
        view.GameObject.SetActive(false);
        view.GameObject.SetActive(true);
        Assert.True(view.Transform.Find("snow")!.GameObject.ActiveSelf);
        EngineObject.Destroy(view.GameObject);
        stage.Step(1);
        Assert.True(controller.IsDone);
    }

    [Fact]
    public void A_view_that_is_gone_before_the_game_has_started_meets_no_controller()
    {
        var barrier = new BarrierService();
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService<IBarrierService>(barrier);
        var (gone, there) = (MakeView(), MakeView());
        EngineObject.Destroy(gone.GameObject);
        stage.Step(2);
        barrier.AfterBarrier = true;
        stage.Step(3);
        Assert.Equal((0, 1), (gone.Registrations, there.Registrations));
    }

    private ThemedView MakeView() => stage.Build("""
        <object name="View">
          <ThemedView decoration="hut">
            <Themes>
              <item ThemeID="summer" GameObjectsToActivate="sun" GameObjectsToDeactivate="hut">
                <GameObjectsToReplace><item FieldName="decoration" ThemedGameObject="sun"/></GameObjectsToReplace>
              </item>
              <item ThemeID="winter" GameObjectsToActivate="snow" GameObjectsToDeactivate="hut"/>
            </Themes>
          </ThemedView>
          <object name="hut"/>
          <object name="sun" active="false"/>
          <object name="snow" active="false"/>
        </object>
        """).GetComponent<ThemedView>()!;

    private sealed class ThemedController : MonobehaviorViewController<ThemedView>
    {
        public bool IsDone => _destroyed;

        protected override void ViewRegistered()
        {
        }

        protected override void ViewDestroyed()
        {
        }

        protected override List<string> GetThemeIDs() => ["winter"];
    }
}

public class ThemedView : MonobehaviorView
{
    [Stored("decoration")]
    private GameObject? decoration;

    public GameObject? Decoration => decoration;

    public int Registrations { get; private set; }

    protected override void RegisterController() => Registrations++;
}
