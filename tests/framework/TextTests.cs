namespace Tests.Framework;

/// <summary>The table of texts, and the files that fill it.</summary>
public sealed class TextTests
{
    private static readonly ReadableText Coins = new("coins", "{0} coins", "{0} pièces", "{0} Münzen", "{0} monete", "{0} monedas");

    [Theory]
    [InlineData("fr-CA", "COINS", "5 pièces")]
    [InlineData("DE", "coins", "5 Münzen")]
    [InlineData("pt", "coins", "5 coins")]
    [InlineData("d", "coins", "5 coins")]
    [InlineData(null, "No key at all", "No key at all")]
    [InlineData("de", "halfway", "Half")]
    [InlineData("de", null, "")]
    [InlineData("de", "two", "two")]
    public void A_key_reads_in_the_players_language(string? language, string? key, string expected)
    {
        var table = Table(Coins, new ReadableText("halfway", "Half", "", "", "", ""), new ReadableText("two", "{0} and {1}", "", "", "", ""));
        table.SetLanguageAndReadyFlag(language);
        Assert.Equal(expected, table.TranslateIfContains(key, ["5"]));
        Assert.True(table.isReady);
    }

    [Fact]
    public void A_row_changes_only_what_its_patch_has()
    {
        var table = Table(new ReadableText("hi", "Hello", "Bonjour", "Hallo", "Ciao", "Hola"));
        table.AddOrSetTranslation(new ReadableText("HI", "Hey", null, "", null, null));
        Assert.Equal(("Hey", "Bonjour", "Hey"), (In("en"), In("fr"), In("de")));

        string In(string language)
        {
            table.SetLanguageAndReadyFlag(language);
            return table["hi"];
        }
    }

    [Theory]
    [InlineData("a\n  all x\n", "")]
    [InlineData("a\n  en x\n  fr x\n  de x\n  it x\n", "t.txt:1: 'a' has no text for es")]
    [InlineData("a\n  all x\n\nA\n  all y\n", "t.txt:4: 'A' has its texts in t.txt:1 already")]
    [InlineData("a\n  en {0} x\n  fr x {0}\n  de x\n  it {0}\n  es {0}\n", "t.txt:1: 'a' has other placeholders in de than in en")]
    [InlineData("a\n  en [[coin]]\n  fr [[coin]]\n  de [[coin]]\n  it [[coin]]\n  es [[con]]\n", "t.txt:1: 'a' has other placeholders in es than in en")]
    [InlineData("a\n  all x\n  pt y\n", "t.txt:3: 'pt' is no language: en, fr, de, it, es, or all")]
    [InlineData("a\n  all x\n  en y\n", "t.txt:3: 'a' has two texts for en")]
    [InlineData("a\n  all\n", "t.txt:2: 'a' has no text for all")]
    [InlineData("two words\n  all x\n", "t.txt:1: 'two words' is no key: keys have no spaces, and the texts below them are indented")]
    [InlineData("  en x\n", "t.txt:1: A text without a key above it")]
    public void Faults_name_their_line(string text, string expected)
    {
        var files = new TextFiles();
        files.Read("t.txt", text.Split('\n'));
        Assert.Equal(expected, files.Faults.Count == 0 ? "" : files.Faults[0].Message);
    }

    [Fact]
    public void A_sign_that_is_set_apart_stays_with_its_word()
    {
        var files = new TextFiles();
        files.Read("t.txt", ["a", "  all « Oui » ! 20 % …"]);
        Assert.Equal("«\u00A0Oui\u00A0»\u00A0! 20\u00A0%\u00A0…", Assert.Single(files.Rows).French);
    }

    private static Text Table(params ReadableText[] rows)
    {
        var table = new Text { isMainInstance = true };
        table.AddOrSetTranslations(rows);
        table.EnsureInitialized();
        return table;
    }
}
