/*
 * Checks the helpers that the game leans on: files with checksums, encryption, compressed strings,
 * lenient XML, lists, number formatting, geometry, promises and stored dictionaries. The tests
 * share no state; each makes its own objects, and the file test alone touches the disk, in a
 * temporary folder that it deletes even when an assertion fails. Expected values are literal, so a
 * change in rounding, order or message shows up here.
 */
using Vexo.Utils.Xml;

namespace Tests.Framework;

public sealed class UtilityTests
{
    [Fact]
    public void A_checksummed_file_survives_an_interrupted_write()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var (target, copy) = (Path.Combine(folder.FullName, "cache.txt"), Path.Combine(folder.FullName, "cache.txt._temp_"));
            FileIOHelper.WriteFile(copy, "newer");
            // Written under another name and moved in, so that WriteFile is not called with the
            // target while the newer copy still waits beside it. The read must then prefer the
            // waiting copy and leave none behind.
            FileIOHelper.WriteFile(target + "2", "older");
            File.Move(target + "2", target);
            Assert.Equal("newer", FileIOHelper.ReadFileAsString(target));
            Assert.False(File.Exists(copy));

            // Copies that a crash has cut short, one of them before its checksum could fit.
            foreach (var cut in new[] { 20, 3 })
            {
                File.WriteAllBytes(copy, File.ReadAllBytes(target)[..cut]);
                Assert.Equal("newer", FileIOHelper.ReadFileAsString(target));
            }

            // Reversing keeps the length and the set of bytes, so only a check that depends on
            // their order notices. With no copy to fall back on, the read has to throw and name
            // the file.
            File.WriteAllBytes(target, [.. File.ReadAllBytes(target).Reverse()]);
            Assert.Equal($"failed checksum for {target}", Assert.Throws<InvalidDataException>(() => FileIOHelper.ReadFile(target)).Message);
            // A damaged file can be overwritten, and empty content counts as a valid file, not as
            // a failed read.
            FileIOHelper.WriteFile(target, "");
            Assert.Equal("", FileIOHelper.ReadFileAsString(target));
        }
        finally
        {
            folder.Delete(true);
        }
    }

    [Fact]
    public void An_encrypted_text_comes_back()
    {
        var secret = CryptoUtility.Encrypt("übung", "password");
        // The five letters need fewer than 16 bytes, so with padding they fill one block of 16. A
        // prefix added to the stored form would break this length.
        Assert.Equal(16, Convert.FromBase64String(secret).Length);
        Assert.Equal("übung", CryptoUtility.Decrypt(secret, "password"));
    }

    [Fact]
    public void A_compressed_text_comes_back_after_its_release()
    {
        // A pair of surrogates lies across the end of the first piece.
        const int Straddling = 43_689;
        // Built in a function of its own, so that this frame holds no reference to the long source
        // string and the collections below may free it.
        var text = Make();
        for (var i = 0; i < 3; i++)
        {
            Thread.Sleep(10);
            GC.Collect();
        }
        Assert.True(text.Equals(new string('a', Straddling) + "🏝" + new string('b', 60_000)));

        static CompressedString Make() => new(new string('a', Straddling) + "🏝" + new string('b', 60_000));
    }

    /// <summary>
    /// What the reader forgives: a bare ampersand is escaped on writing, &amp;#65; is not decoded,
    /// so its ampersand is escaped too, and spaces around the equals sign split x = "1" into two
    /// empty attributes. In &lt;a/&gt; the slash becomes part of the name, and a document type
    /// leaves nothing to write.
    /// </summary>
    [Theory]
    [InlineData("<root><a x=\"1\" /></root>", "<root ><a x=\"1\" /></root>")]
    [InlineData("<?xml version=\"1.0\"?><!-- <no/> --><root a='x&amp;y' b=\"a & b &#65;\" />", "<root a=\"x&amp;y\" b=\"a &amp; b &amp;#65;\" />")]
    [InlineData("<root x = \"1\" />", "<root x=\"\" \"1\"=\"\" />")]
    [InlineData("<root><a/></root>", "<root ><a/ /></root>")]
    [InlineData("<!DOCTYPE root><root />", "")]
    public void Xml_is_read_with_patience(string content, string written)
    {
        var root = XmlParser.Parse(content).RootNode;
        // Layout is levelled before comparing: line ends and tabs go, and the last two
        // replacements bring <root> and <root > to one form. A missing root counts as an empty
        // text.
        Assert.Equal(written, root?.ToString().ReplaceLineEndings("").Replace("\t", "").Replace(" >", ">").Replace("<root>", "<root >") ?? "");
    }

    [Fact]
    public void Xml_keeps_text_and_refuses_a_second_root()
    {
        var root = XmlParser.Parse("<root>\n  <a /><![CDATA[<b>]]>\n</root>").RootNode!;
        // Text before and after the child is joined with the CDATA, whose angle brackets stay as
        // they are.
        Assert.Equal("\n  <b>\n", root.Value);
        Assert.Throws<InvalidOperationException>(() => XmlParser.Parse("<a /><b />"));
        Assert.Throws<InvalidOperationException>(() => XmlParser.Parse("</a>"));
    }

    [Fact]
    public void A_fast_list_can_be_walked_within_its_own_walk()
    {
        var list = new FastList<int>(0) { 1, 2, 1, 3, 2 };
        list.RemoveDuplicates();
        var pairs = new List<int>();
        foreach (var one in list)
            foreach (var other in list)
                pairs.Add(one * 10 + other);
        // The duplicates leave 1, 2, 3. Nine pairs come out only if each walk has its own
        // position; a shared one would end the outer loop early.
        Assert.Equal([11, 12, 13, 21, 22, 23, 31, 32, 33], pairs);
        // Removes by value and fills the gap with the last item, so 1, 2, 3 becomes 3, 2: order is
        // not kept.
        list.RemoveFast(1);
        Assert.Equal([3, 2], list.ToArray());
        Assert.Equal(5, list.Sum());
    }

    /// <summary>
    /// Amounts below 10,000 stay whole. The unit is chosen before rounding, so 999,999 becomes
    /// 1000K and not 1M; billions keep three decimals where the others keep two.
    /// </summary>
    [Theory]
    [InlineData(-50000, "-50000")]
    [InlineData(9999, "9999")]
    [InlineData(10000, "10K")]
    [InlineData(12345, "12.35K")]
    [InlineData(999999, "1000K")]
    [InlineData(1234567, "1.23M")]
    [InlineData(1234567890, "1.235B")]
    public void Large_amounts_read_in_short(long amount, string text) => Assert.Equal(text, MathUtil.ToKMB(amount));

    [Fact]
    public void Fractions_and_wrapped_ranges_come_out_right()
    {
        Assert.Equal([4, 3, 2], new[] { 0.25, 0.3333333, 2.5 }.Select(static x => MathUtil.ApproximateDenominator(x)));
        Assert.Equal(1.5f, MathUtil.LCMFloat([0.5f, 0.75f]));
        Assert.Equal((4, 4f), (MathUtil.Wrap0N(-1, 5), MathUtil.Wrap0N(-1f, 5f)));
        // 0.9 - 0.1 is 0.8, more than half a turn, so it wraps to -0.2. The range below likewise
        // runs from 0.9 over 1 to 0.1 and holds 0.05.
        Assert.Equal(-0.2f, MathUtil.DiffWrappedPlusMinusHalf(0.9f, 0.1f), 5);
        Assert.True(MathUtil.InWrappedRange(0.05f, 0.9f, 0.1f));
        // Two squares of side 2 whose places are 2 apart only touch, and that counts as
        // overlapping; at 2.5 they are apart, and a quarter turn does not change a square.
        Assert.True(new OBB2D(Vector2.zero, 2, 2, 0, false).overlaps(new OBB2D(new Vector2(2, 0), 2, 2, 0, false)));
        Assert.False(new OBB2D(Vector2.zero, 2, 2, 0, false).overlaps(new OBB2D(new Vector2(2.5f, 0), 2, 2, MathF.PI / 2, false)));
    }

    [Fact]
    public void A_promise_settles_once_and_tells_again_on_demand()
    {
        var heard = new List<object?>();
        var (promise, follower) = (new Promises.Promise(), new Promises.Promise());
        promise.Then(heard.Add);
        promise.Then(follower);
        promise.ThenDo(Again);
        promise.Resolve(1);
        promise.Resolve(2);
        promise.Reject();
        follower.Then(heard.Add);
        // One entry comes from the first listener, the other from the follower, which had settled
        // before it was listened to. Resolve(2) and Reject change nothing, and ThenDo has not
        // fired yet.
        Assert.Equal([1, 1], heard);
        promise.ResolveNext();
        promise.ResolveNext();
        Assert.Equal([1, 1, "again 1", "again 1"], heard);

        void Again(object? value)
        {
            heard.Add($"again {value}");
            // A ThenDo callback is used up by one ResolveNext, so it registers itself again to
            // hear the second call.
            promise.ThenDo(Again);
        }
    }

    [Fact]
    public void A_stored_dictionary_keeps_how_it_compares()
    {
        var stored = new SerializableDictionary<string, int> { dictionary = new(StringComparer.OrdinalIgnoreCase) { ["Coins"] = 5 } };
        stored.BeforeStore();
        // The new dictionary compares by case, so COINS is found below only if AfterLoad restores
        // the comparer along with the entries.
        stored.dictionary = [];
        stored.AfterLoad();
        Assert.Equal(5, stored.dictionary["COINS"]);
    }
}
