namespace Tests.Engine;

public sealed class ContentTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());
    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;
    private readonly string before = Resources.Folder;

    public ContentTests()
    {
        Resources.Folder = folder;
        Resources.UnloadAll();
        TypeNames.Include(typeof(ContentTests).Assembly);
    }

    public void Dispose()
    {
        Resources.Folder = before;
        Resources.UnloadAll();
        host.Dispose();
        Directory.Delete(folder, true);
    }

    public enum Mood
    {
        Calm,
        Wild,
    }

    public abstract class Prize
    {
        public int Amount;
    }

    public sealed class CoinPrize : Prize;

    public sealed class Parrot : Component
    {
        public Mood Mood;
        public Color Feathers;
        public List<Prize> Prizes = [];
        public Dictionary<string, int> Words = [];
        public Parrot? Friend;
        public GameObject? Nest;

        [Stored("age")]
        private float years;

        public float Years => years;
    }

    public sealed class ParrotConfig : DataAsset
    {
        public int Count = 3;
        public string[] Names = [];
        public Prize? Best;
    }

    [Fact]
    public void ATemplateBuildsObjectsWithValuesAndReferences()
    {
        Write("templates/bird.xml", """
            <object name="bird" position="1 2 3">
              <Parrot Mood="Wild" Feathers="#FF0000" age="2.5" Friend="wing" Nest="#nest">
                <Prizes><item type="CoinPrize" Amount="7"/></Prizes>
                <Words><hello>2</hello><item key="good bye" value="1"/></Words>
              </Parrot>
              <object name="wing"><Parrot/></object>
              <object name="nest" active="false"/>
            </object>
            """);
        Write("templates/pair.xml", """
            <object name="pair">
              <object name="left" template="bird"/>
              <object name="right" template="bird"><Parrot Mood="Calm"/><at path="wing"><Parrot age="9"/></at></object>
            </object>
            """);

        var pair = EngineObject.Instantiate(Resources.Load<GameObject>("pair"));
        var left = pair.Transform.Find("left")!.GetComponent<Parrot>()!;
        var right = pair.Transform.Find("right")!.GetComponent<Parrot>()!;
        Assert.Equal((Mood.Wild, Color.red, 2.5f, 7), (left.Mood, left.Feathers, left.Years, left.Prizes[0].Amount));
        Assert.Equal(2, left.Words["hello"]);
        Assert.Equal(1, left.Words["good bye"]);
        Assert.Same(left.Transform.Find("wing")!.GetComponent<Parrot>(), left.Friend);
        Assert.Same(right.Transform.Find("nest")!.GameObject, right.Nest);
        Assert.Equal((Mood.Calm, 9f), (right.Mood, right.Friend!.Years));
        Assert.Equal(2.5f, right.Years);
        Assert.True(left.Transform.LocalPosition == new Vector3(1, 2, 3));
    }

    [Fact]
    public void OneFileHoldsManyTemplates()
    {
        Write("templates/birds.xml", """
            <templates>
              <object name="robin"><Parrot age="1"/></object>
              <object name="wren" template="birds/robin"><Parrot Mood="Wild"/></object>
            </templates>
            """);

        var wren = Resources.Load<GameObject>("birds/wren").GetComponent<Parrot>()!;
        Assert.Equal((1f, Mood.Wild), (wren.Years, wren.Mood));
        Assert.Null(Resources.Find<GameObject>("birds/eagle"));
    }

    [Theory]
    [InlineData("<object>\n<Parrot\n Mod=\"Wild\"/></object>", 3, "Parrot has no 'Mod'")]
    [InlineData("<object><Parrot Mood=\"Angry\"/></object>", 1, "'Angry' is no Mood")]
    [InlineData("<object>\n<Parot/></object>", 2, "There is no component 'Parot'")]
    [InlineData("<object>\n\n<Parrot Friend=\"wing\"/></object>", 3, "'wing' leads to nothing from 'object'")]
    [InlineData("<object>\n<object template=\"gone\"/></object>", 2, "There is no GameObject 'gone'")]
    [InlineData("<object>\n<object></object>", 2, "end of file")]
    [InlineData("<object><Parrot><Prizes>\n<item Amount=\"1\"/></Prizes></Parrot></object>", 2, "Prize needs a type")]
    public void AMistakeIsToldWithFileAndLine(string template, int line, string problem)
    {
        Write("templates/bad.xml", template);
        var error = Assert.Throws<ContentException>(() => Resources.Load<GameObject>("bad"));
        Assert.EndsWith(Path.Combine("templates", "bad.xml"), error.File);
        Assert.Equal(line, error.Line);
        Assert.Contains(problem, error.Message);
    }

    [Fact]
    public void EachElementOfAClassIsAComponentOfItsOwn()
    {
        Write("templates/flock.xml", """<object name="flock"><Parrot age="1"/><Parrot age="2"/></object>""");
        Write("templates/older.xml", """<object template="flock"><Parrot age="5"/><Parrot Mood="Wild"/><Parrot age="3"/></object>""");
        Assert.Equal([5, 2, 3], Resources.Load<GameObject>("older")!.GetComponents<Parrot>().Select(static parrot => parrot.Years));
    }

    [Fact]
    public void RecordsAreSharedAndStrict()
    {
        Write("data/birds.json", """{ "Names": ["Rio", "Kiki"], "Best": { "type": "CoinPrize", "Amount": 5 } }""");
        Write("data/wrong.json", "{\n  \"Count\": 1,\n  \"Nams\": []\n}");
        var config = Resources.Load<ParrotConfig>("birds");
        Assert.Equal((3, "Kiki", 5), (config.Count, config.Names[1], config.Best!.Amount));
        Assert.Same(config, Resources.Load<ParrotConfig>("birds"));
        Assert.Equal(3, Assert.Throws<ContentException>(() => Resources.Load<ParrotConfig>("wrong")).Line);
        Assert.Throws<FileNotFoundException>(() => Resources.Load<ParrotConfig>("missing"));
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
