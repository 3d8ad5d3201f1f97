using Raylib_cs;
using Tests.Desktop;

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

    /// <param name="isLive">The player's clicks go through the display's own mouse, and time runs as it does for him.</param>
    public PhotoAlbum(string folder, int width, int height, bool isLive = false)
    {
        window = new RaylibWindow("Lorvane", width, height);
        scene = isLive ? new LiveScene(window, width, height) : new Scene(width, height);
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

    public void Dispose()
    {
        (scene as LiveScene)?.LetGo();
        window.Dispose();
    }

    private class Scene(int width, int height) : HeadlessWindow(width, height)
    {
        public DrawnFrame? Last { get; private set; }

        public override void Show(DrawnFrame frame) => Last = frame;
    }

    private sealed class LiveScene(RaylibWindow window, int width, int height) : Scene(width, height)
    {
        private readonly RealHands mouse = new();
        private readonly InputFrame wanted = new();
        private Vector2 pointer;
        private bool isPressed;

        public override void ReadInput(InputFrame input)
        {
            window.NextFrame();
            base.ReadInput(wanted);
            FollowWithMouse();
            window.ReadInput(input);
            wanted.Down.CopyTo(input.Down, 0);
            wanted.Held.CopyTo(input.Held, 0);
        }

        public override void Show(DrawnFrame frame)
        {
            base.Show(frame);
            window.Show(frame);
        }

        /// <summary>The program may have ended and begun again meanwhile, so that it is not its end that counts.</summary>
        public void LetGo() => mouse.Dispose();

        private void FollowWithMouse()
        {
            if (pointer != wanted.Pointer)
            {
                pointer = wanted.Pointer;
                var corner = Raylib.GetWindowPosition();
                mouse.MoveTo((int)(corner.X + pointer.x), (int)(corner.Y + Height - 1 - pointer.y));
            }
            if (isPressed == wanted.Buttons[0])
                return;
            isPressed = wanted.Buttons[0];
            if (isPressed)
                mouse.Press();
            else
                mouse.Release();
        }
    }
}
