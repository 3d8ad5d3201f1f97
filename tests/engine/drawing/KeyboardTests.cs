using System.Diagnostics;
using Tests.Desktop;

namespace Tests.Engine.Drawings;

/// <summary>Shortcuts on a real keyboard. Keys are named by what an American one writes.</summary>
public sealed class KeyboardTests
{
    private const int Control = 37;
    private const int Q = 24;
    private const int A = 38;

    [HandsFact]
    public void AShortcutGoesByWhatItsKeyWrites()
    {
        using var host = new Host(new RaylibWindow("Test", 960, 540));
        using var hands = new RealHands();
        hands.MoveTo(480, 270);
        try
        {
            foreach (var (layout, key, other) in new[] { ("us", A, Q), ("fr", Q, A), ("de", A, Q), ("ru", A, Q) })
            {
                using (var setting = Process.Start("setxkbmap", layout))
                    setting.WaitForExit();
                Assert.Equal((layout, 2, 0), (layout, TimesSelected(host, hands, key), TimesSelected(host, hands, other)));
            }
        }
        finally
        {
            Process.Start("setxkbmap", "us").WaitForExit();
        }
    }

    /// <summary>How many of two shortcuts count as "select all": one that is over within a frame, as on a slow machine, and one for which control was held before.</summary>
    private static int TimesSelected(Host host, RealHands hands, int key)
    {
        var times = 0;
        for (var framesBefore = 0; framesBefore <= 1; framesBefore++)
        {
            hands.Press(Control);
            Step(framesBefore);
            hands.Press(key);
            hands.Release(key);
            hands.Release(Control);
            Step(10);
        }
        return times;

        void Step(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                // The keys take a moment to arrive.
                Thread.Sleep(10);
                host.Step();
                times += Input.KeyHeld(Key.Control) && Input.KeyDown(Key.A) ? 1 : 0;
            }
        }
    }
}
