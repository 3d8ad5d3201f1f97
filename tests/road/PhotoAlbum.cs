namespace Tests.Road;

/// <summary>
/// Pictures of a visit. Clicks come from a script, the painting from a real window: a whole visit takes seconds and looks as it does to a player.
/// </summary>
internal sealed class PhotoAlbum : IDisposable
{
    private readonly Scene scene;
    private readonly RaylibWindow window;
    private readonly string folder;
    private int taken;

    public PhotoAlbum(string folder, int width, int height)
    {
        scene = new Scene(width, height);
        window = new RaylibWindow("Lorvane", width, height);
        Directory.CreateDirectory(this.folder = folder);
    }

    /// <summary>What the program believes to be its window. It outlives the program, which may start again.</summary>
    public HeadlessWindow Window => scene;

    /// <summary>The file of the last picture.</summary>
    public string Latest { get; private set; } = "";

    public void Photograph(string name)
    {
        window.Show(scene.Last!);
        window.SavePicture(Latest = Path.Combine(folder, $"{++taken:00} {name}.png"));
    }

    public void Dispose() => window.Dispose();

    private sealed class Scene(int width, int height) : HeadlessWindow(width, height)
    {
        public DrawnFrame? Last { get; private set; }

        public override void Show(DrawnFrame frame) => Last = frame;
    }
}
