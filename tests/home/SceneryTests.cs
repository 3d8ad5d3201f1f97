using System.Text;

namespace Tests.Home;

public sealed class SceneryTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());
    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly LorvaneDeco deco;

    public SceneryTests()
    {
        Log.Sink = static _ => { };
        GameContent.Open();
        SceneManager.Source = static name => name == "missing" ? null : TemplateReader.Read(ContentNode.FromXml(name, new MemoryStream(Encoding.UTF8.GetBytes("""
            <scene>
              <object name="Deco_all">
                <object name="moon" active="false"/><object name="sun"/><object name="lamp" active="false"/>
                <SceneryChanger>
                  <sceneCategories><item><scenes>
                    <item name="day"/>
                    <item name="night" objectsToShow="moon" objectsToHide="sun"/>
                    <item name="cam1night" parentSceneName="night" objectsToShow="lamp"/>
                  </scenes></item></sceneCategories>
                </SceneryChanger>
              </object>
            </scene>
            """))), Resources.Load<GameObject>);
        deco = new GameObject("Deco").AddComponent<LorvaneDeco>();
    }

    private static string Loaded => string.Join(' ', SceneManager.Scenes.Select(static scene => scene.Name).Where(static name => name.StartsWith("loc_")));

    public void Dispose()
    {
        SceneManager.Source = Resources.Scene;
        host.Dispose();
        Log.Sink = sink;
    }

    [Fact]
    public void Of_several_wishes_the_last_one_is_loaded()
    {
        deco.LoadDecoScene("loc_a", true);
        var second = deco.LoadDecoScene("loc_b", true);
        Assert.Same(second, deco.LoadDecoScene("loc_c", true));
        Step();
        Assert.Equal(("loc_c", "loc_c", true), (Loaded, deco.GetLoadedDecoScene(), deco.IsDecoOn));

        deco.LoadDecoScene("missing", true);
        Step();
        Assert.Equal(("", false), (Loaded, deco.IsDecoOn));
        deco.LoadDecoScene("loc_a", true);
        Step();
        Assert.Equal(("loc_a", true), (Loaded, deco.IsDecoOn));
    }

    [Fact]
    public void What_is_loaded_ahead_stays_hidden_until_it_is_wanted()
    {
        deco.LoadDecoScene("loc_a", false);
        Step();
        Assert.Equal(("loc_a", false), (Loaded, deco.IsDecoOn));

        deco.LoadDecoScene("loc_a", true);
        Step();
        Assert.True(deco.IsDecoOn);
        deco.HideDeco(false);
        Assert.False(deco.IsDecoOn);
    }

    [Fact]
    public void A_look_lies_over_its_parent_and_leaves_nothing_behind()
    {
        deco.LoadDecoScene("loc_a", true);
        Step();
        SceneryChanger.Inst!.Action("cam1night");
        Assert.Equal("moon lamp", Shown());
        SceneryChanger.Inst.Action("unknown");
        Assert.Equal("cam1night", SceneryChanger.Inst.GetCurrentSceneName());
        SceneryChanger.Inst.Action("day");
        Assert.Equal("sun", Shown());

        static string Shown() => string.Join(' ', SceneryChanger.Inst!.Transform.Children.Where(static part => part.GameObject.ActiveSelf).Select(static part => part.Name));
    }

    private void Step()
    {
        for (var i = 0; i < 12; i++)
            host.Step();
    }
}
