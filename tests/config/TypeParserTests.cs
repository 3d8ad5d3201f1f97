/*
 * Lets TypeParser write one JSON row into a fresh Target, reads the outcome back with a script,
 * then undoes the writes and compares the whole object with its earlier state. The keys of a row
 * are paths: a plain member, an index in brackets, empty brackets to append, or a field name in
 * brackets that finds a list item by that field.
 */
using Halcyra.Utils.Json;
using Jorn.V1_1.LiveOpsFramework;
using ReflectionUtil = Jorn.V1_1.ReflectionUtil;

namespace Tests.Config;

/// <summary>
/// Some rows need working out: 4294967297 is 2^32 + 1 and keeps its low 32 bits, 1. [9] sets x
/// alone, so 9 + 2 = 11, and a bare 7 replaces the array by one element, so 1 + 7 = 8.
/// </summary>
public sealed class TypeParserTests
{
    /// <summary>What a row writes, what the member holds then, and that all is as before once it is restored.</summary>
    [Theory]
    [InlineData("""{ "isOn": " YES " }""", "isOn", true)]
    [InlineData("""{ "isOn": 1 }""", "isOn", false)]
    [InlineData("""{ "mode": "Hard" }""", "mode", Target.Mode.Hard)]
    [InlineData("""{ "mode": "hard" }""", "mode", Target.Mode.Easy)]
    [InlineData("""{ "mode": "-1" }""", "(int)mode", -1)]
    [InlineData("""{ "count": "42" }""", "count", 42)]
    [InlineData("""{ "count": 2.5 }""", "count", 3)]
    [InlineData("""{ "count": 4294967297 }""", "count", 1)]
    [InlineData("""{ "text": null }""", "text", "(null)")]
    [InlineData("""{ "place": [9] }""", "place.x + place.y", 11f)]
    [InlineData("""{ "place": { "z": 9 } }""", "place.x + place.z", 10f)]
    [InlineData("""{ "numbers": 7 }""", "numbers.Length + numbers[0]", 8)]
    [InlineData("""{ "numbers[1]": 1 }""", "numbers[1]", 1)]
    [InlineData("""{ "numbers[]": 8 }""", "numbers[2]", 8)]
    [InlineData("""{ "none[]": 8 }""", "none[0]", 8)]
    [InlineData("""{ "items[id]": { "id": "b", "price": 9 } }""", "items[1].price", 9)]
    [InlineData("""{ "items[id]": { "id": "c", "price": 9 } }""", "items[2].price", 9)]
    [InlineData("""{ "items[0]": { "price": 9 } }""", "items[0].id + items[0].price", "a9")]
    [InlineData("""{ "inner": { "count": 5 } }""", "inner.count", 5)]
    [InlineData("""{ "inner": "{ \"count\": 5 }" }""", "inner.count", 5)]
    [InlineData("""{ "Hidden": 5, "unknown": 1 }""", "Hidden", 5)]
    public void WritesAndRestores(string row, string member, object expected)
    {
        var target = new Target();
        var before = JsonText.Write(target);
        var written = new List<RestorableData>();
        // Whole numbers are parsed as long, so the one too big for an int arrives unharmed and it
        // is the parser that narrows it.
        new TypeParser().UpdateClassInternal(target, typeof(Target), (Dictionary<string, object?>)JsonText.Parse(row, WholeNumbers.AlwaysLong)!, written);
        Assert.Equal(expected, ReflectionUtil.Eval(member, target));

        // Undone from the last write to the first, since a later write may lie within something an
        // earlier one put there.
        written.Reverse();
        written.ForEach(static one => one.Restore());
        Assert.Equal(before, JsonText.Write(target));
    }

    public sealed class Target
    {
        public bool isOn;
        public Mode mode;
        public int count = 3;
        public string text = "old";
        public Vector3 place = new(1, 2, 3);
        public int[] numbers = [1, 2];
        /// <summary>
        /// Starts as null, so appending to it has to create the array first.
        /// </summary>
        public int[]? none;
        /// <summary>
        /// The ids decide what "items[id]" does: "b" updates the second item, while "c" matches
        /// none and is appended as a third.
        /// </summary>
        public List<Item> items = [new() { id = "a", price = 1 }, new() { id = "b", price = 2 }];
        public Inner inner = new();

        public enum Mode
        {
            Easy,
            Hard,
        }

        /// <summary>
        /// Private, and still written by a row and read by a script.
        /// </summary>
        private int Hidden { get; set; } = 4;

        public sealed class Item
        {
            public string? id;
            public int price;
        }

        public sealed class Inner
        {
            public int count = 1;
            public bool isOn = true;
        }
    }
}
