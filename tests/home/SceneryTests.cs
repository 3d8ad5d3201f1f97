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

    /// <summary>The scenery that is just going, or still coming, is wanted after all.</summary>
    [Theory]
    [InlineData("loc_b loc_a", "loc_a")]
    [InlineData("loc_b loc_c loc_b", "loc_b")]
    public void Whoever_changes_his_mind_gets_what_he_wanted_last(string wishes, string last)
    {
        deco.LoadDecoScene("loc_a", true);
        Step();
        foreach (var wish in wishes.Split(' '))
            deco.LoadDecoScene(wish, true);
        Step();
        Assert.Equal((last, last, true), (Loaded, deco.GetLoadedDecoScene(), deco.IsDecoOn));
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

    [Fact]
    public void Another_scenery_takes_the_place_of_one_that_was_loaded_ahead()
    {
        deco.LoadDecoScene("loc_c", true);
        Step();
        deco.LoadDecoScene("loc_a", false);
        Step();
        var second = deco.LoadDecoScene("loc_b", false)!;
        Step();
        Assert.Equal(("loc_b", false, false), (Loaded, deco.IsDecoOn, second.IsDone));

        deco.ShowDeco();
        Step();
        Assert.Equal((true, true), (deco.IsDecoOn, second.IsDone));
    }

    [Fact]
    public void Of_two_materials_a_look_wins_over_its_parent_and_gives_the_first_one_back()
    {
        var (plain, parents, own) = (new Material(Effect.Tint), new Material(Effect.Tint), new Material(Effect.Tint));
        var place = new GameObject("place");
        place.SetActive(false);
        var image = new GameObject("sail").AddComponent<Image>();
        var changer = place.AddComponent<SceneryChanger>();
        changer.sceneCategories = [new SceneryCategory { scenes = [Look("night", "", parents), Look("cam1night", "night", own)] }];
        place.SetActive(true);
        image.Material = plain;

        changer.Action("cam1night");
        Assert.Same(own, image.Material);
        image.Material = plain;
        changer.ReapplyScene();
        Assert.Same(own, image.Material);
        changer.Action("NONE");
        Assert.Same(plain, image.Material);

        Scenery Look(string name, string parent, Material to) => new()
        {
            name = name,
            parentSceneName = parent,
            objectsToChange = [image.GameObject],
            materialChanges = [new MaterialEntry { fromMaterial = plain, toMaterial = to }],
        };
    }

    private void Step()
    {
        for (var i = 0; i < 12; i++)
            host.Step();
    }
}
