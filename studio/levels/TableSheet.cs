/*
 * Renders levels into one PNG, four tiles to a row. Show picks the levels by number or by a word
 * in their name, Draw lays out the tiles and writes the file, and DrawTable paints one table from
 * back to front. Draw moves the origin to the middle of each tile and scales the canvas, so
 * DrawTable and what it calls work in units of the table instead of pixels. Pictures go through
 * DrawCard, which applies the camera's perspective and leaves finding them to BuiltPictures.
 */
using System.Globalization;
using Simulation;
using SkiaSharp;

namespace Studio.Levels;

/// <summary>Draws levels side by side as they lie on the table, with the piles and the places that belong to the display around them.</summary>
internal static class TableSheet
{
    public const int Columns = 4;
    private const float TileWidth = 480;
    private const float TileHeight = TileWidth * 9 / 16;

    /// <summary>The table as the camera shows it: half its height, its distance, and a card as wide as its picture.</summary>
    private const float HalfHeight = 2.204f;
    private const float Distance = 12.5f;
    private const float CardWidth = 0.568f;
    /// <summary>
    /// A tile's height shows twice HalfHeight, so one unit is 270 / 2 / 2.204, about 61 pixels, and
    /// a card at z = 0 is about 35 pixels wide.
    /// </summary>
    private const float UnitsToPixels = TileHeight / 2 / HalfHeight;

    private static readonly string[] Suits = ["spade", "heart", "club", "diamond"];

    /// <summary>What lies on a card, also where it is still covered.</summary>
    private static readonly Dictionary<Card.CardType, string> Marks = new()
    {
        [Card.CardType.MokuRed] = "cards/on-moku-red",
        [Card.CardType.MokuBlack] = "cards/on-moku-black",
        [Card.CardType.MokuGolden] = "cards/on-moku-golden",
        [Card.CardType.MokuBlossom] = "cards/on-blossom",
        [Card.CardType.MokuCoins] = "cards/on-coins",
        [Card.CardType.MokuPlus3] = "cards/on-blossom",
        [Card.CardType.MokuPlus5] = "cards/on-blossom",
        [Card.CardType.MokuWild] = "cards/on-wild",
        [Card.CardType.MokuVolcano] = "cards/on-volcano",
        [Card.CardType.HazardTrap] = "cards/on-trap",
        [Card.CardType.HazardDynamite] = "cards/on-dynamite",
        [Card.CardType.HazardShark] = "cards/on-shark",
        [Card.CardType.HazardSharkBait] = "cards/on-fish",
        [Card.CardType.HazardBigWave] = "cards/on-wave",
        [Card.CardType.HazardIce] = "cards/on-ice",
    };

    /// <summary>What has a picture of its own instead of a value.</summary>
    private static readonly Dictionary<Card.CardType, string> Figures = new()
    {
        [Card.CardType.HazardMultiLock] = "cards/totem-head",
        [Card.CardType.HazardCrystal] = "cards/blank-crystal",
        [Card.CardType.HazardVoodoo] = "cards/blank-voodoo",
        [Card.CardType.HazardDinoEgg] = "cards/blank-egg",
        [Card.CardType.HazardFlyingCard] = "cards/blank-flying",
    };

    /// <summary>What an island has beside the waste pile.</summary>
    private static readonly Dictionary<IslandPower, string> Powers = new()
    {
        [IslandPower.HoldCard] = "hud/hold-slot",
        [IslandPower.Boomerang] = "hud/boomerang-plate",
        [IslandPower.Kangaroo] = "hud/boomerang-plate",
        [IslandPower.DoubleWaste] = "cards/blank",
    };

    /// <summary>What the display covers: coins, stars and time, the menu.</summary>
    private static readonly SKRect[] Display = [new(-3.9f, -2.15f, -2.5f, -1.75f), new(-1.87f, -2.15f, 1.87f, -1.74f), new(3.4f, -2.15f, 3.85f, -1.75f)];

    public static void Show(Workplace place, string[] arguments)
    {
        if (arguments is not [var file, ..])
            throw new StudioException("usage: studio table FILE.png [FROM [TO]] or WORD");
        using var tables = new GameTables(place);
        // A second argument alone is a word to look for, with case, unless it starts with a digit;
        // then it is read as FROM.
        if (arguments is [_, var word] && !char.IsAsciiDigit(word[0]))
        {
            Draw(place, [.. LevelFiles.ReadAll().Where(level => level.Name.Contains(word))], file);
            return;
        }
        var from = arguments.Length > 1 ? int.Parse(arguments[1], CultureInfo.InvariantCulture) : 1;
        // FROM and TO count from 1 and both are included: 3 and 5 become the range 2..5, the third
        // to the fifth level. FROM alone shows that one level, no number shows them all, and a TO
        // past the end is cut to the number of levels.
        var to = arguments.Length > 2 ? int.Parse(arguments[2], CultureInfo.InvariantCulture) : arguments.Length > 1 ? from : int.MaxValue;
        Draw(place, tables.Levels[(from - 1)..Math.Min(to, tables.Levels.Length)], file);
    }

    public static void Draw(Workplace place, PlayfieldData[] levels, string file)
    {
        // Rounds up, so five levels take two rows.
        var rows = (levels.Length + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo((int)TileWidth * Math.Min(Columns, levels.Length), (int)(TileHeight * rows)));
        using var font = new SKFont(SKTypeface.FromFile(place.Packages.PathOf("@expo-google-fonts/baloo-2/600SemiBold/Baloo2_600SemiBold.ttf")), 15);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var pictures = new BuiltPictures(place);
        surface.Canvas.Clear(new SKColor(0xFF3D94BE));
        for (var i = 0; i < levels.Length; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % Columns * TileWidth, i / Columns * TileHeight);
            // The clip is a pixel smaller on each side and also bounds the Clear below. So the
            // first colour stays visible as a line between tiles, and cards that reach past the
            // edge don't spill into the neighbour. Restore lifts it again for the next tile.
            surface.Canvas.ClipRect(SKRect.Create(1, 1, TileWidth - 2, TileHeight - 2));
            surface.Canvas.Clear(new SKColor(0xFF4FA8D4));
            var text = $"{levels[i].Name}   {levels[i].cardData.Length} cards, stock {levels[i].stockCardCount}, won {levels[i].levelDifficulty.winRate:P0}";
            surface.Canvas.DrawText(text, 8, TileHeight - 8, SKTextAlign.Left, font, ink);
            surface.Canvas.Translate(TileWidth / 2, TileHeight / 2);
            surface.Canvas.Scale(UnitsToPixels);
            DrawTable(surface.Canvas, pictures, levels[i]);
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var stream = File.Create(file);
        image.Encode(SKEncodedImageFormat.Png, 90).SaveTo(stream);
    }

    private static void DrawTable(SKCanvas canvas, BuiltPictures pictures, PlayfieldData level)
    {
        using var shade = new SKPaint { Color = new SKColor(0x60203040), IsAntialias = true };
        foreach (var part in Display)
            canvas.DrawRoundRect(part, 0.1f, 0.1f, shade);
        var power = Surroundings.PowerOf(level);
        var piles = new PlayField(power == IslandPower.None ? PlayField.PlayFieldType.Default : PlayField.PlayFieldType.HoldCard);
        // Counts down so that the card at the pile's own position, i = 0, comes last and lies on
        // top. A stock of 20 gives 19 backs; a stock of 1 or 0 gives none.
        for (var i = level.stockCardCount - 2; i >= 0; i--)
            DrawCard(canvas, pictures, "cards/back", piles.stockPilePosition - new Vector3(piles.stockStaggerX * i, 0, 0), 0);
        foreach (var layer in Face("heart", 7))
            DrawCard(canvas, pictures, layer, piles.wastePilePosition, 0);
        if (Powers.TryGetValue(power, out var beside))
            DrawCard(canvas, pictures, beside, piles.holdCardPosition, 0);
        DrawCard(canvas, pictures, "cards/wild", piles.wildPilePosition, 0);

        // LayersOf reads coveredByCards, so the covering must be worked out before the loop.
        level.CalculateCoveringCards();
        // A larger z is farther from the camera, so those cards come first and nearer ones are
        // painted over them. The number is taken before sorting, so a card's face depends on its
        // place in cardData and not on its depth.
        foreach (var (slot, number) in level.cardData.Select(static (slot, number) => (slot, number)).OrderByDescending(static card => card.slot.z))
        {
            foreach (var layer in LayersOf(slot, number))
                DrawCard(canvas, pictures, layer, slot.cardPos, 2 * slot.halfAngle);
            if (Marks.TryGetValue(slot.cardType, out var mark))
                DrawCard(canvas, pictures, mark, slot.cardPos, 2 * slot.halfAngle);
        }
    }

    /// <summary>
    /// A figure shows even while covered, other covered cards show a back, and the rest get a face
    /// made from their number. As 7 shares no factor with 4, nor 5 with 13, any 52 cards in a row
    /// get different faces: card 0 is spade 1, card 1 diamond 6, card 2 club 11.
    /// </summary>
    private static string[] LayersOf(PlayfieldData.CardData slot, int number) =>
        Figures.TryGetValue(slot.cardType, out var figure) ? [figure]
        : slot.coveredByCards.Count > 0 ? [slot.cardType == Card.CardType.NormalBonus ? "cards/back-bonus" : "cards/back"]
        : Face(Suits[number * 7 % 4], 1 + number * 5 % 13);

    private static string[] Face(string suit, int value) =>
        ["cards/blank", $"cards/rank-{(suit is "heart" or "diamond" ? "red" : "black")}-{value}", $"cards/suit-{suit}{(value > 10 ? "-court" : "")}"];

    /// <summary>
    /// Place and width shrink alike with depth: at z = 2.5 the factor is 12.5 / 15, about 0.83. The
    /// canvas's y points down and the table's up, so y and the turn, which is in radians, both
    /// change sign.
    /// </summary>
    private static void DrawCard(SKCanvas canvas, BuiltPictures pictures, string picture, Vector3 position, float turn)
    {
        var near = Distance / (Distance + position.z);
        canvas.Save();
        canvas.Translate(position.x * near, -position.y * near);
        canvas.RotateRadians(-turn);
        pictures.Draw(canvas, picture, CardWidth * near);
        canvas.Restore();
    }
}
