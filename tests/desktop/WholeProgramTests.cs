/*
 * Plays the opening of a new player's game through a real window and checks that a card looks the
 * same on the pile as it did on the table. The test answers the first questions, then clicks
 * fitting cards or the stock until an upright card fits, and photographs the window before and
 * after that card is moved. The test moves the game on through Step, one frame at a time; clicks
 * are spread over several such frames, and StepUntil repeats them until a condition holds. The
 * helpers read the table afresh when they are called, so a card must be kept in a variable to be
 * followed.
 */
using System.Diagnostics;
using Desktop;
using Raylib_cs;
using SkiaSharp;
using Tests.Engine.Drawings;
using Tests.Road;

namespace Tests.Desktop;

/// <summary>The program as the player has it: its own start, a real window, a real mouse, and pictures to look at.</summary>
public sealed class WholeProgramTests
{
    private const int CardWidth = 80;
    private const int CardHeight = 110;
    /// <summary>
    /// A row counted in pixels from the card's centre, negative above it; Difference stops just
    /// before this row.
    /// </summary>
    private const int Finger = -15;

    [HandsFact]
    public void ANewPlayerClicksACardAndFindsItOnThePile()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-player").FullName;
        // The data folder belongs to the whole process, so the old one is kept here and put back
        // in the finally block. The game and the mouse are declared inside the try and are
        // therefore disposed before the folder is removed.
        var dataFolder = Application.DataFolder;
        Application.DataFolder = folder;
        try
        {
            var window = new RaylibWindow("Lorvane", 1280, 720);
            using var game = new RunningGame(Options.Parse(["--data", folder, "--seed", "7", "--mute"]), window);
            // Whatever is told to its sounds later, a muted game can't be heard.
            Assert.Null(AudioListener.Output);
            using var mouse = new RealHands();
            foreach (var answer in (string[])["switch", "go"])
            {
                StepUntil(window, $"the first form has \"{answer}\"", () => FirstQuestions.Next?.Name == answer && FirstQuestions.Next.IsInteractable());
                Click(window, mouse, FirstQuestions.Next!);
            }
            StepUntil(window, "the first level is dealt", static () => SceneManager.Get("BlackScreen") == null
                && Lorvane.Inst.Exists() && Table.ShouldCheckInput() && Playable().Any());

            // An upright card looks on the pile as it did on the table.
            while (!Fitting().Any(IsUpright))
            {
                // Remembered before the click, because the wait below knows a new card by its not
                // being this one. If no card fits, the stock is clicked instead.
                var waste = WasteTop();
                var fits = Fitting().FirstOrDefault();
                StepUntil(window, "the guide lets the player go on", () => fits.Exists() ? Guide.checkPlayablePFCardInput : Guide.checkStockCardInput);
                Click(window, mouse, fits ?? StockTop());
                StepUntil(window, "a card comes to the pile", () => WasteTop() != waste && !WasteTop()!.isMoving && Table.ShouldCheckInput());
            }
            var card = Fitting().First(IsUpright);
            StepUntil(window, "the guide lets the player take it", static () => Guide.checkPlayablePFCardInput);
            var calm = Clock.Time + 4;
            StepUntil(window, "the praise for the streak, which may cover the card, has gone", () => Clock.Time > calm);
            using var before = WindowTests.Photograph(window);
            // Read before the click, since the card lies elsewhere afterwards.
            var from = PlaceOf(card);
            Click(window, mouse, card);
            StepUntil(window, "the card lies on the pile", () => WasteTop() == card && !card.isMoving);
            for (var frame = 0; frame < 30; frame++)
                Step(window);
            using var after = WindowTests.Photograph(window);
            Assert.InRange(Difference(before, from, after, PlaceOf(card)), 0, 12);
        }
        finally
        {
            Application.DataFolder = dataFolder;
            TestFolder.Remove(folder);
        }
    }

    private static void Step(RaylibWindow window) => Host.Current!.Step(window.NextFrame());

    private static LorvaneFtueSequenceController Guide => LorvaneFtueSequenceController.Inst!;

    private static Lorvane Table => Lorvane.Inst!;

    private static IEnumerable<Card> Playable()
    {
        var cards = Table.coreGame.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < cards.Count; i++)
            yield return cards[i];
    }

    private static IEnumerable<Card> Fitting() => Playable().Where(static card => Table.CheckCardClearable(card, false, false, false));

    private static bool IsUpright(Card card) => Quaternion.Angle(card.Transform.Rotation, Quaternion.identity) < 1;

    private static Card? WasteTop() => Table.coreGame.WastePileCards().TopWasteCard();

    private static Card StockTop() => Table.coreGame.StockCards().NextStockCard()!;

    private static (int X, int Y) PlaceOf(Card card)
    {
        // WorldToScreen counts y from the bottom, while the mouse and the photographs count from
        // the top: in a window 720 high, a y of 500 becomes 220.
        var point = Camera.Main!.WorldToScreen(card.Transform.Position);
        return ((int)point.x, Screen.Height - (int)point.y);
    }

    private static void Click(RaylibWindow window, RealHands mouse, Card card) => Click(window, mouse, PlaceOf(card));

    private static void Click(RaylibWindow window, RealHands mouse, BetterButton button)
    {
        var point = RoadPlayer.PlaceOf(button);
        Click(window, mouse, ((int)point.x, Screen.Height - (int)point.y));
    }

    private static void Click(RaylibWindow window, RealHands mouse, (int X, int Y) place)
    {
        var (x, y) = place;
        // The mouse moves over the whole desktop, so the window's corner is added: x 100 in a
        // window that begins at 300 is 400.
        var corner = Raylib.GetWindowPosition();
        mouse.MoveTo(x + (int)corner.X, y + (int)corner.Y);
        Step(window);
        // The step before this lets the game see the pointer in its place, and the button stays
        // down for two frames, as a press and release within one frame could pass unseen.
        mouse.Press();
        Step(window);
        Step(window);
        mouse.Release();
        Step(window);
    }

    private static void StepUntil(RaylibWindow window, string what, Func<bool> condition)
    {
        // Real time is measured, not frames. A condition that already holds costs no frame.
        var patience = Stopwatch.StartNew();
        while (!condition())
        {
            Step(window);
            Assert.True(patience.Elapsed < TimeSpan.FromMinutes(4), $"Waited in vain until {what}");
        }
    }

    /// <summary>The mean difference, from 0 to 255, of the same card in two pictures; its rim is left out, where the shadow differs, and the lower part, to which the guide may point.</summary>
    private static double Difference(SKBitmap first, (int X, int Y) at, SKBitmap second, (int X, int Y) then)
    {
        // Rows -55 to -16 and 80 columns make 3200 pixels. The sum covers three channels, hence
        // the division by 3: if all channels are off by 12, the result is 12, the most that the
        // test accepts.
        var sum = 0;
        for (var y = -CardHeight / 2; y < Finger; y++)
            for (var x = -CardWidth / 2; x < CardWidth / 2; x++)
            {
                var (a, b) = (first.GetPixel(at.X + x, at.Y + y), second.GetPixel(then.X + x, then.Y + y));
                sum += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
            }
        return sum / 3.0 / (CardWidth * (Finger + CardHeight / 2));
    }
}
