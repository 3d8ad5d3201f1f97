using Tests.Framework;

namespace Tests.Data;

public sealed class StoreTests : IDisposable
{
    private readonly string folder = Application.DataFolder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameHost host = new();

    public void Dispose()
    {
        host.Dispose();
        TestFolder.Remove(folder);
    }

    /// <summary>Dies before each step of a write in turn, once without a former record, once over a current and once over a fresh one.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_kill_at_any_step_leaves_the_old_or_the_new_record_whole(int writesBefore)
    {
        for (var deadlyStep = 0; ; deadlyStep++)
        {
            GamePrefs.Create(new GamePrefsFile()).DeleteAll();
            for (var coins = 1; coins <= writesBefore; coins++)
                Store(new GamePrefsFile(), coins);
            var steps = 0;
            var file = new GamePrefsFile { BeforeStep = _ => Fail(steps++ == deadlyStep, new Killed()) };
            try
            {
                Store(file, 100);
            }
            catch (Killed)
            {
                // The writer logs its end; a load that adopts a file dies in the call.
            }
            var survived = steps <= deadlyStep;
            Assert.Contains(Coins(), (long[])(survived ? [100] : [writesBefore, 100]));
            // The next start finds the same again.
            Assert.Equal(Coins(), Coins());
            if (survived)
                break;
        }
    }

    /// <summary>What is paid and what is bought have a file each.</summary>
    [Fact]
    public void A_kill_at_any_step_changes_all_records_of_a_write_or_none()
    {
        for (var (deadlyStep, isAlive) = (0, false); !isAlive; deadlyStep++)
        {
            GamePrefs.Create(new GamePrefsFile()).DeleteAll();
            StoreBoth(new GamePrefsFile(), 1);
            var steps = 0;
            StoreBoth(new GamePrefsFile { BeforeStep = _ => Fail(Interlocked.Increment(ref steps) > deadlyStep, new Killed()) }, 2);
            var (purse, bag) = (new GamePrefsFile(), (Bag?)null);
            var store = GamePrefs.Create(purse);
            store.Load(ref bag);
            Assert.Equal(Coins(), bag!.goods);
            isAlive = steps <= deadlyStep;
            Assert.True(!isAlive || bag.goods == 2);
        }
    }

    [Fact]
    public void A_full_disk_keeps_the_old_file_and_the_new_record_waits()
    {
        var isFull = true;
        Store(new GamePrefsFile(), 5);
        var store = GamePrefs.Create(new GamePrefsFile { BeforeStep = step => Fail(isFull && step == "write", new IOException("full")) });
        store.Save(new Purse { coins = 6 }, true);
        store.UrgentlyPerformAnyPendingFlushes();
        Assert.Equal(5, Coins());
        isFull = false;
        store.FlushAll();
        store.UrgentlyPerformAnyPendingFlushes();
        Assert.Equal(6, Coins());
    }

    /// <summary>As by a virus scanner on Windows.</summary>
    [Fact]
    public void A_new_file_that_is_held_for_a_moment_is_waited_for()
    {
        var tries = 0;
        var file = new GamePrefsFile { BeforeStep = step => Fail(step == "replace" && tries++ < 5, new IOException("in use", unchecked((int)0x80070020))) };
        file.Prepare();
        Assert.True(file.WriteString("held", "text"));
    }

    [Fact]
    public void What_was_saved_last_before_the_end_is_kept()
    {
        var store = GamePrefs.Create(new GamePrefsFile());
        store.Save(new Purse { coins = 7 }, true);
        QuitDetector.ForceQuit();
        store.FlushAll();
        store.UrgentlyPerformAnyPendingFlushes();
        QuitDetector.IsQuitting = false;
        Assert.Equal(7, Coins());
    }

    [Fact]
    public void What_is_saved_while_the_end_is_being_written_follows()
    {
        GamePrefs store = null!;
        var isReported = false;
        store = GamePrefs.Create(new GamePrefsFile
        {
            BeforeStep = step =>
            {
                if (step != "write" || isReported)
                    return;
                isReported = true;
                store.Save(new Bag { goods = 3 }, true);
            },
        });
        QuitDetector.ForceQuit();
        store.Save(new Purse { coins = 7 }, true);
        store.UrgentlyPerformAnyPendingFlushes();
        QuitDetector.IsQuitting = false;
        Bag? bag = null;
        GamePrefs.CreateDefault().Load(ref bag);
        Assert.Equal((7, 3), (Coins(), bag!.goods));
    }

    [Fact]
    public void A_failed_write_is_repeated_until_it_succeeds()
    {
        var failures = 0;
        var store = GamePrefs.Create(new GamePrefsFile { BeforeStep = step => Fail(step == "write" && failures++ < 7, new IOException("full")) });
        store.Save(new Purse { coins = 6 }, true);
        host.StepUntil(() => store.HasFailed(new Purse()));
        Assert.Equal(0, Coins());
        host.StepUntil(() => !store.HasFailed(new Purse()));
        Assert.Equal(6, Coins());
    }

    [Theory]
    [InlineData("_new", false)]
    [InlineData("", true)]
    public void A_damaged_file_gives_way_to_the_copy_of_the_same_record(string ending, bool adopted)
    {
        Store(new GamePrefsFile(), 1);
        Store(new GamePrefsFile(), 2);
        if (adopted)
            Coins();
        File.WriteAllBytes(Path.Combine(folder, $"Lorvane_encTestPurse{ending}.bin"), [1, 2, 3]);
        Assert.Equal(2, Coins());
    }

    [Fact]
    public void What_identifies_the_device_outlives_a_platform_that_forgets_it()
    {
        const string NoId = "00000000-0000-0000-0000-000000000000";
        static LinkedIdentifier Account(string type, string value) => new() { IdentifierType = type, IdentifierValue = value };
        var before = new DeviceIdentifierBackup { AndroidID = "old", GoogleAdvertisingID = "ad", AmazonAdvertisingID = NoId };
        before.AddLinkedIdentifiers("player", [Account("facebook", "1"), Account("facebook", "1"), Account("google", "2")]);
        before.SaveToDevice();

        var now = new DeviceIdentifierBackup { AndroidID = "new", GoogleAdvertisingID = NoId };
        Assert.True(LocallyStoredDictBackedData.TryLoadFromDevice<DeviceIdentifierBackup>(out var stored));
        now.MergeValuesFromOtherData(stored, false);
        Assert.Equal(("new", "ad", NoId), (now.AndroidID, now.GoogleAdvertisingID, now.AmazonAdvertisingID));
        Assert.Equal(["facebook:1", "google:2"], (IEnumerable<object?>)now.LinkedIdentifiers["player"]!);

        PermanentStorage.Store(now.StorageKey, "damaged");
        Assert.False(now.TryLoadFromDevice());
        now.SaveToDevice();
        Assert.True(now.TryLoadFromDevice());
    }

    [Fact]
    public void Changes_are_collected_and_reach_the_file_only_when_asked()
    {
        Purse? loaded = null;
        GamePrefs.Inst.Load(ref loaded);
        loaded!.coins = 7;
        GamePrefs.Inst.Save(loaded, false);
        loaded.coins = 8;
        Purse? again = null;
        GamePrefs.Inst.Load(ref again);
        Assert.Equal(8, again!.coins);
        host.Step(50);
        Assert.Equal(0, Coins());
        GamePrefs.Inst.FlushAll();
        host.Step(2);
        GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();
        Assert.Equal(8, Coins());
    }

    [Fact]
    public void Records_come_back_as_they_were()
    {
        var purse = new Purse
        {
            coins = -3, name = "Zoé \"\n", day = DayOfWeek.Friday, share = float.PositiveInfinity, sure = true, scores = [1, 2],
            inner = new SilkPocket { depth = 2, colour = "red" }, slots = [new Slot { id = "1" }, new Slot { id = "2", count = 5 }],
        };
        purse.byName["a"] = 4;
        var store = GamePrefs.Create(new GamePrefsFile());
        var text = store.GetSaveString("TestPurse", purse);
        Assert.Equal("""{"coins":-3,"name":"Zo\u00e9 \"\n","day":"Friday","share":1e999,"sure":true,"scores":[1,2],"byName":{"a":4}"""
            + ""","inner":{"colour":"red","depth":2,"<>type":"SilkPocket"},"slots":[{"id":"2","count":5}],"<>ver":"12.7.2"}""", text);
        store.Save(purse, true);
        store.UrgentlyPerformAnyPendingFlushes();
        Purse? read = null;
        GamePrefs.Create(new GamePrefsFile()).Load(ref read);
        Assert.Equal(text, store.GetSaveString("TestPurse", read));
        Assert.Equal("""{"<>ver":"12.7.2"}""", store.GetSaveString("TestPurse", new Purse()));
    }

    [Theory]
    [InlineData("""{"data":{"coins":9},"type":"x"}""", 9)]
    [InlineData("""{"coins":"9","inner":{"<>type":"PlayerData"},"unknown":[1]}""", 9)]
    [InlineData("""{"coins":{},"<>ver":"99"}""", 0)]
    public void Old_and_foreign_texts_are_read_with_care(string json, long coins)
    {
        var converter = new GamePrefsJsonConverter(new GamePrefsDefaultInstanceCache());
        var read = Assert.IsType<Purse>(converter.JsonToObject("TestPurse", typeof(Purse), json, out _));
        Assert.Equal(coins, read.coins);
        Assert.IsNotType<PlayerData>(read.inner);
    }

    private static void Store(GamePrefsFile file, long coins)
    {
        var store = GamePrefs.Create(file);
        Purse? purse = null;
        store.Load(ref purse);
        store.Save(new Purse { coins = coins }, true);
        store.UrgentlyPerformAnyPendingFlushes();
    }

    private static void StoreBoth(GamePrefsFile file, int amount)
    {
        var store = GamePrefs.Create(file);
        store.Save(new Purse { coins = amount }, true);
        store.Save(new Bag { goods = amount }, true);
        store.UrgentlyPerformAnyPendingFlushes();
    }

    /// <summary>What a new start of the program would find.</summary>
    private static long Coins()
    {
        Purse? purse = null;
        GamePrefs.Create(new GamePrefsFile()).Load(ref purse);
        return purse!.coins;
    }

    private static void Fail(bool now, Exception failure)
    {
        if (now)
            throw failure;
    }

    private sealed class Killed : Exception;
}

public sealed class Purse : IStorableRoot
{
    public long coins;
    public string? name;
    public DayOfWeek day;
    public float share;
    public bool? sure;
    public int[]? scores;
    public Dictionary<string, int> byName = [];
    public Pocket? inner;
    public Slot[]? slots;
    public DateTime neverStored = DateTime.UnixEpoch;

    public void GetInfo(out string KEY) => KEY = "TestPurse";

    public IStorable Clone()
    {
        var copy = (Purse)MemberwiseClone();
        copy.slots = GamePrefs.CloneStorableArray(slots);
        return copy;
    }
}

public sealed class Bag : IStorableRoot
{
    public long goods;

    public void GetInfo(out string KEY) => KEY = "TestBag";

    public IStorable Clone() => (IStorable)MemberwiseClone();
}

public class Pocket : IStorable
{
    public int depth;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}

public sealed class SilkPocket : Pocket
{
    public string? colour;
}

public sealed class Slot : IStorable
{
    [WeaklyStored]
    public string? id;
    public int count;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
