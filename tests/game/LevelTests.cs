/*
 * Checks the level format from a single slot up to the whole set of shipped levels. The small
 * tests cover how values are packed, how positions are rounded, how slots are read from text and
 * how cards cover each other; the text goes through the real Binder by way of Level. The last test
 * opens the game's content and runs LevelRules over each level in the database, so a broken level
 * file fails here with its name.
 */
using static Card;
using CardData = PlayfieldData.CardData;

namespace Tests.Game;

/// <summary>The levels as authors write them, how their cards lie on each other, and the tracks they form.</summary>
public class LevelTests
{
    [Theory]
    [InlineData(0xE000, CardType.Normal, FaceValue.Joker, Suit.None, -1)]
    [InlineData(0x3FFF, CardType.None, (FaceValue)15, (Suit)7, 1)]
    [InlineData(16 + 64 * 12 + 1024 * 2 + 8192 * 6, CardType.HazardMultiLock, FaceValue.Queen, Suit.Heart, 6)]
    public void A_slot_packs_four_values_into_a_word(int packed, CardType type, FaceValue rank, Suit suit, int setting)
    {
        // From the lowest bit up: six bits of kind, four of rank, three of suit and three of
        // setting. Seven in the setting bits stands for -1, so 0xE000 has no setting and kind,
        // rank and suit of 0.
        var slot = new CardData { cardValues = (ushort)packed };
        Assert.Equal((type, rank, suit, setting), (slot.cardType, slot.cardFaceValue, slot.cardSuit, slot.auxiliaryDataIndex));
        // The setters run in the opposite order, highest bits first. Each must leave the bits of
        // the others alone, or the word would differ.
        var written = new CardData { auxiliaryDataIndex = setting, cardSuit = suit, cardFaceValue = rank, cardType = type };
        Assert.Equal((ushort)packed, written.cardValues);
    }

    [Fact]
    public void Positions_keep_to_their_range()
    {
        // One step is 0.0005, so the inputs are 2.5 and 3.5 steps and are rounded to the even
        // neighbours 2 and 4. The range ends at 32767 steps; 16.384 would be 32768, which the
        // checked way refuses and the clamped way cuts off.
        Assert.Equal([2, 4], new[] { 0.00125f, 0.00175f }.Select(CardData.CompressPositionValueChecked));
        Assert.Equal(-16.384f, CardData.DecompressPositionValue(short.MinValue));
        Assert.Throws<OverflowException>(() => CardData.CompressPositionValueChecked(16.384f));
        Assert.Equal(short.MaxValue, CardData.CompressPositionValueClamped(16.384f));
        var slot = new CardData();
        // Three bits could hold a 7, but that pattern already means -1, so the setter has to
        // refuse it.
        var error = Assert.Throws<InvalidOperationException>(() => slot.auxiliaryDataIndex = 7);
        Assert.Equal("7is out of -1 to 6 range", error.Message);
    }

    [Theory]
    [InlineData("0.3 -1.25 0.6")]
    [InlineData("0 0 0.6 @-12.5 HazardMultiLock #2")]
    [InlineData("Seven Heart")]
    public void A_slot_is_written_as_it_is_read(string text) => Assert.Equal(text, Level(text).cardData[0].ToString());

    [Theory]
    [InlineData("0.3 1.2", "needs x, y and z")]
    [InlineData("0 0 0.6 HazardTarp", "'HazardTarp' is no kind, rank or suit of a card")]
    [InlineData("17 0 0.6", "overflow")]
    public void A_wrong_slot_is_named_with_its_line(string text, string problem)
    {
        var fault = Assert.Throws<ContentException>(() => Level("0 0 0", text));
        Assert.Equal(3, fault.Line);
        Assert.Contains(problem, fault.Message);
    }

    [Theory]
    // The upper of three stacked cards covers both others, the middle one only the lowest.
    [InlineData("0: 2 1|1: 2|", "0 0 0.2", "0 0 0.1", "0 0 0")]
    // Edge to edge is covered, a little further is not.
    [InlineData("0: 1|", "0 0 0", "0.5 0 0")]
    [InlineData("", "0 0 0", "0.501 0 0")]
    // The order of the slots decides, not their depth.
    [InlineData("0: 1|", "0 0 0", "0 0 0.6")]
    [InlineData("", "0 0 0")]
    public void Cards_are_covered_by_those_above_them(string covering, params string[] slots)
    {
        var level = Level(slots);
        level.CalculateCoveringCards();
        // The second call is deliberate: it must build the same lists again and not add to them.
        level.CalculateCoveringCards();
        // Only covered slots are written, each with those above it in stored order: 0: 2 1| says
        // that slots 2 and 1 lie on slot 0.
        var found = level.cardData.Select((slot, i) => slot.coveredByCards.Count == 0 ? "" : $"{i}: {string.Join(' ', slot.coveredByCards)}|");
        Assert.Equal(covering, string.Concat(found));
        // The links are kept in both directions, so each slot named as covered must name this one
        // as covering it.
        foreach (var (slot, i) in level.cardData.Select(static (slot, i) => (slot, i)))
            Assert.All(slot.coversCards, lower => Assert.Contains(i, level.cardData[lower].coveredByCards));
    }

    [Fact]
    public void Every_level_of_the_game_can_be_dealt_and_won()
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        // Some tests change levels.
        Resources.UnloadAll();
        var database = Resources.Load<PlayfieldDataDB>("tables/playfieldDataDB");
        Assert.Equal(PlayfieldDataDB.NUM_TRACKS, database.tracks.Length);
        var levels = database.tracks.SelectMany(static track => track.playfieldDatas).ToList();
        // Faults are joined with the level's name, so a failure lists each broken level and its
        // reason at once.
        Assert.Empty(levels.SelectMany(static level => LevelRules.Faults(level).Select(fault => $"{level.Name}: {fault}")));
        Assert.All(levels, static level => Assert.True(level.LevelNum > 0));
        Assert.Same(database.MainTrackPlayfields[1], database["PlayV0002"]);
        // The names tell the same places, as levels outside the database rely on them.
        Assert.All(levels, static level =>
        {
            // Whether the parse succeeds isn't looked at. The values it leaves behind must match
            // in any case.
            PlayfieldDataDB.TryParseTrackId(level.Name, out var track);
            PlayfieldDataDB.TryParseLastInt(level.Name, out var number);
            Assert.Equal((level.TrackId, level.LevelNum), (track, number));
        });
    }

    /// <summary>
    /// Builds a level from slot texts through the same reader as real files. Each slot has a line
    /// of its own, so that a fault's line number tells which one is wrong.
    /// </summary>
    private static PlayfieldData Level(params string[] slots)
    {
        var lines = string.Join(",\n", slots.Select(static slot => $"\"{slot}\""));
        var level = new PlayfieldData();
        new Binder().Fill(level, ContentNode.FromJson("level", System.Text.Encoding.UTF8.GetBytes($"{{ \"cardData\": [\n{lines}] }}")));
        return level;
    }
}
