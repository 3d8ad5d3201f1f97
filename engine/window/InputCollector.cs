using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Gathers what the devices did since the last frame, in the order in which it happened.</summary>
internal sealed class InputCollector : IDisposable
{
    private static readonly (Key Key, KeyboardKey Code)[] Keys =
    [
        (Key.Escape, KeyboardKey.Escape),
        (Key.Enter, KeyboardKey.Enter),
        (Key.Enter, KeyboardKey.KpEnter),
        (Key.Backspace, KeyboardKey.Backspace),
        (Key.Delete, KeyboardKey.Delete),
        (Key.Tab, KeyboardKey.Tab),
        (Key.Space, KeyboardKey.Space),
        (Key.Left, KeyboardKey.Left),
        (Key.Right, KeyboardKey.Right),
        (Key.Up, KeyboardKey.Up),
        (Key.Down, KeyboardKey.Down),
        (Key.Home, KeyboardKey.Home),
        (Key.End, KeyboardKey.End),
        (Key.Control, KeyboardKey.LeftControl),
        (Key.Control, KeyboardKey.RightControl),
        (Key.Control, KeyboardKey.LeftSuper),
        (Key.Control, KeyboardKey.RightSuper),
        (Key.Shift, KeyboardKey.LeftShift),
        (Key.Shift, KeyboardKey.RightShift),
        (Key.A, KeyboardKey.A),
        (Key.C, KeyboardKey.C),
        (Key.V, KeyboardKey.V),
        (Key.X, KeyboardKey.X),
        (Key.Z, KeyboardKey.Z),
        (Key.F1, KeyboardKey.F1),
        (Key.F2, KeyboardKey.F2),
        (Key.F3, KeyboardKey.F3),
        (Key.F4, KeyboardKey.F4),
        (Key.F5, KeyboardKey.F5),
        (Key.F11, KeyboardKey.F11),
        (Key.F12, KeyboardKey.F12),
        (Key.BackQuote, KeyboardKey.Grave),
    ];

    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    private readonly Queue<(int Button, System.Numerics.Vector2 Place)> turns = new();
    private readonly ClickListener? clicks = ClickListener.Open();
    private readonly int[] presses = new int[Buttons.Length];
    private readonly int[] releases = new int[Buttons.Length];
    private readonly bool[] held = new bool[Buttons.Length];
    private readonly bool[] down = new bool[Keys.Length];

    /// <summary>Where each key lies: letters move with the player's layout.</summary>
    private readonly KeyboardKey[] places = [.. Keys.Select(static key => key.Code)];

    /// <summary>Also for a moment between two frames, as the control key of a quick shortcut.</summary>
    private readonly bool[] heldKeys = new bool[Keys.Length];
    private readonly StringBuilder typed = new();
    private System.Numerics.Vector2 scroll;
    private bool closeRequested;

    public void Poll()
    {
        if (clicks is { HearsOthers: true })
            clicks.Count(presses, releases);
        Raylib.PollInputEvents();
        if (clicks is { HearsOthers: false })
            TakePairs(clicks);
        closeRequested |= Raylib.WindowShouldClose();
        scroll += Raylib.GetMouseWheelMoveV();
        while (Raylib.GetCharPressed() is > 0 and var code)
            typed.Append(new Rune(code));
        while (Raylib.GetKeyPressed() is > 0 and var pressed)
            Press((KeyboardKey)pressed);
        for (var i = 0; i < Keys.Length; i++)
        {
            down[i] |= Raylib.IsKeyPressedRepeat(places[i]);
            heldKeys[i] |= Raylib.IsKeyDown(places[i]) || down[i];
        }
        for (var i = 0; i < Buttons.Length; i++)
            PollButton(i);
    }

    public void Dispose() => clicks?.Dispose();

    private void Press(KeyboardKey pressed)
    {
        var isControl = false;
        for (var i = 0; i < Keys.Length; i++)
            if (places[i] == pressed)
            {
                down[i] = true;
                isControl |= Keys[i].Key == Key.Control;
            }
        if (isControl)
            FindLetters();
    }

    /// <summary>Only shortcuts ask for letters, and the player may have changed his layout since the last one.</summary>
    private void FindLetters()
    {
        var written = KeyboardLayout.Read();
        for (var i = 0; i < Keys.Length; i++)
            if (Keys[i].Code is >= KeyboardKey.A and <= KeyboardKey.Z)
                places[i] = KeyboardLayout.Find(Keys[i].Code, written);
    }

    /// <summary>The window tells how a button is in the end. A press and a release before that have turned it twice.</summary>
    private void TakePairs(ClickListener heard)
    {
        heard.Count(presses, releases);
        for (var button = 0; button < Buttons.Length; button++)
        {
            for (var i = 0; i < Math.Min(presses[button], releases[button]) * 2; i++)
                turns.Enqueue((button, Raylib.GetMousePosition()));
            presses[button] = releases[button] = 0;
        }
    }

    private void PollButton(int button)
    {
        var place = Raylib.GetMousePosition();
        if (held[button] != Raylib.IsMouseButtonDown(Buttons[button]))
        {
            held[button] = !held[button];
            turns.Enqueue((button, place));
        }
        else if (!held[button] && releases[button] > 0 && Raylib.IsCursorOnScreen())
            // Pressed and let go since the last look.
            for (var i = 0; i < presses[button] * 2; i++)
                turns.Enqueue((button, place));
        else if (!held[button] && releases[button] == 0)
            return;
        presses[button] = releases[button] = 0;
    }

    public bool TakeCloseRequest()
    {
        var requested = closeRequested;
        closeRequested = false;
        return requested;
    }

    /// <summary>
    /// Hands over what came in. A button that was pressed and let go between two frames does so in two frames.
    /// </summary>
    /// <param name="scale">Pixels for each unit that the system measures the mouse in.</param>
    /// <param name="bar">What lies above the picture, in such units.</param>
    public void Fill(InputFrame frame, int height, float scale, float bar)
    {
        var place = TakeTurns(frame);
        frame.Pointer = new Vector2(place.X * scale, height - 1 - (place.Y - bar) * scale);
        (frame.Scroll, scroll) = (scroll, default);
        frame.Typed = typed.Length == 0 ? "" : typed.ToString();
        typed.Clear();
        Array.Clear(frame.Held);
        Array.Clear(frame.Down);
        for (var i = 0; i < Keys.Length; i++)
        {
            frame.Held[(int)Keys[i].Key] |= heldKeys[i];
            frame.Down[(int)Keys[i].Key] |= down[i];
            // What is held now may be let go before the next look.
            heldKeys[i] = Raylib.IsKeyDown(places[i]);
        }
        Array.Clear(down);
    }

    private System.Numerics.Vector2 TakeTurns(InputFrame frame)
    {
        var turned = 0;
        var place = Raylib.GetMousePosition();
        while (turns.TryPeek(out var turn) && (turned & 1 << turn.Button) == 0)
        {
            turned |= 1 << turn.Button;
            frame.Buttons[turn.Button] = !frame.Buttons[turn.Button];
            place = turn.Place;
            turns.Dequeue();
        }
        return place;
    }
}
