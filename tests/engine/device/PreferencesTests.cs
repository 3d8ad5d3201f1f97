/*
 * Saves preferences to a folder of its own and reads them back after interrupted writes, damage
 * and a full disk. Preferences.Forget drops what is in memory, so the next Get has to read the
 * file. SafeFile.BeforeStep is called before each step of a write, and a test makes it throw to
 * stop there. Preferences, the hook and the Log are static, so Dispose has to undo what a test did
 * to them.
 */
namespace Tests.Devices;

public class PreferencesTests : IDisposable
{
    private readonly OwnFolder folder = new();
    private readonly List<string> errors = [];

    public PreferencesTests()
    {
        Preferences.Forget();
        Log.Written += Note;
    }

    private string MainFile => Path.Combine(folder.Path, "preferences.json");

    public void Dispose()
    {
        Log.Written -= Note;
        SafeFile.BeforeStep = null;
        Preferences.Forget();
        folder.Dispose();
    }

    [Fact]
    public void Every_kind_of_value_comes_back()
    {
        Preferences.SetString("name", "Möwe \"7\"");
        Preferences.SetString("empty", null);
        Preferences.SetInt("least", int.MinValue);
        Preferences.SetFloat("tenth", 0.1f);
        Preferences.SetBool("on", true);
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        Assert.True(Preferences.Save());
        // Among them is what identifies the player.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(MainFile));
        Preferences.Forget();
        // A null is stored as empty text and comes back as "", whereas a missing key gives the
        // caller's default.
        Assert.Equal(("Möwe \"7\"", "", null), (Preferences.GetString("name"), Preferences.GetString("empty", null), Preferences.GetString("none", null)));
        Assert.Equal((int.MinValue, 0.1f, true), (Preferences.GetInt("least"), Preferences.GetFloat("tenth"), Preferences.GetBool("on")));
        // A value of another kind counts as missing: "name" holds text, so GetInt returns 5.
        Assert.Equal((false, 5), (Preferences.Has("gone"), Preferences.GetInt("name", 5)));
    }

    [Fact]
    public void A_death_at_any_step_leaves_the_old_or_the_new_values()
    {
        var steps = new List<string>();
        // The first save only records the names of its steps; the loop then dies at each in turn.
        SafeFile.BeforeStep = steps.Add;
        Store(1);
        foreach (var fatal in steps)
        {
            // The last round's hook would stop this save as well, which has to put back a whole
            // file holding 1.
            SafeFile.BeforeStep = null;
            Store(1);
            SafeFile.BeforeStep = step =>
            {
                if (step == fatal)
                    throw new InvalidOperationException("killed");
            };
            Assert.Throws<InvalidOperationException>(() => Store(2));
            Preferences.Forget();
            Assert.Equal(1, Preferences.GetInt("coins"));
        }
        // The count proves that the loop ran, and has to be changed along with the steps of
        // SafeFile.
        Assert.Equal(6, steps.Count);
    }

    [Fact]
    public void A_damaged_file_is_kept_aside_and_the_backup_used()
    {
        Store(1);
        Store(2);
        // The second save left 1 in the backup. The text lacks its closing brace, so the 3 isn't
        // taken from it either.
        File.WriteAllText(MainFile, "{\"coins\": 3");
        Preferences.Forget();
        Assert.Equal(1, Preferences.GetInt("coins"));
        Assert.Equal("{\"coins\": 3", File.ReadAllText(MainFile + ".damaged-1"));
        Assert.Single(errors);
    }

    [Fact]
    public void A_full_disk_is_told_once_and_costs_nothing()
    {
        Store(1);
        using var host = new Host(new HeadlessWindow());
        SafeFile.BeforeStep = step =>
        {
            if (step == "write")
                throw new IOException("No space left on device");
        };
        Preferences.SetInt("coins", 2);
        for (var i = 0; i < 5; i++)
        {
            // Time passes as well, so the host gets the chance to save by itself, and that mustn't
            // log the error again.
            host.Step(1.1f);
            Preferences.SetInt("tries", i);
            Assert.False(Preferences.Save());
        }
        Assert.Single(errors);
        Assert.Contains("\"coins\": 1", File.ReadAllText(MainFile));
        SafeFile.BeforeStep = null;
        host.Dispose();
        // Ending the host writes what couldn't be saved, with no further call of Save. The using
        // statement disposes it a second time, which it has to bear.
        Assert.Contains("\"coins\": 2", File.ReadAllText(MainFile));
    }

    /// <summary>
    /// Language and country are separated by _ or -. A script such as Hant isn't taken for the
    /// country, and C counts as English.
    /// </summary>
    [Theory]
    [InlineData("de_DE.UTF-8", "German", "DE")]
    [InlineData("zh-Hant-TW", "Chinese", "TW")]
    [InlineData("fr", "French", "")]
    [InlineData("C.UTF-8", "English", "")]
    public void The_locale_gives_language_and_country(string name, string language, string country)
    {
        var locale = Locale.Parse(name);
        Assert.Equal((language, country), (Locale.LanguageName(locale.Language), locale.Country));
    }

    private static void Store(int coins)
    {
        Preferences.SetInt("coins", coins);
        Preferences.Save();
    }

    private void Note(LogEntry entry) => errors.Add(entry.Message);
}
