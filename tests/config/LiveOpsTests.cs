/*
 * Checks live-ops rows on their whole way: download, signature, storage, choice by time and group,
 * writing into objects, and restoring them. Most tests publish JSON sheets through LiveOpsHost,
 * call Download, move the clock with GoTo and compare the fields of Feature or of lamps. The
 * storage theory works on the caches directly with its own GameHost and RSA key, and the parsing
 * theory needs no host. Tests that need the global register make it with MakeRegister before the
 * download and set the static reference back to null at the end.
 */
using System.Security.Cryptography;
using Jorn.V1_1.LiveOpsFramework;
using Jorn.V1_1.LiveOpsFramework.Api;
using Tests.Framework;
using Tests.Road;

namespace Tests.Config;

public sealed class LiveOpsTests
{
    /// <summary>
    /// The row holds for two days from each Saturday: 9 to 11 March, then 16 to 18, and so on until
    /// the last two days end together with endDate on 1 April.
    /// </summary>
    private const string Weekend = """
        { "Events": [ { "context": "Feature", "startDate": "2024-03-09 00:00 UTC", "endDate": "2024-04-01 00:00 UTC", "duration": "2d", "recurring": "1w",
            "data": { "open": true, "price": 5 } } ] }
        """;

    [Fact]
    public void ARowAppliesInItsTimeAndAgainWhenItRecurs()
    {
        using var host = new LiveOpsHost(Weekend);
        host.Download();
        (bool, int) Now() => (host.Feature.open, host.Feature.price);
        Assert.Equal((false, 10), Now());

        var states = new List<string>();
        // The times lie just beside the borders: a minute before the start, a second after it, in
        // the middle, a second after the end, at the first recurrence and after the last.
        foreach (var time in (string[])["2024-03-08 23:59", "2024-03-09 00:00:01", "2024-03-10 12:00", "2024-03-11 00:00:01", "2024-03-16 00:00:01", "2024-04-01 00:00:01"])
        {
            host.GoTo(time);
            states.Add($"{time}: {Now()}");
        }

        Assert.Equal(
        [
            "2024-03-08 23:59: (False, 10)", "2024-03-09 00:00:01: (True, 5)", "2024-03-10 12:00: (True, 5)", "2024-03-11 00:00:01: (False, 10)",
            "2024-03-16 00:00:01: (True, 5)", "2024-04-01 00:00:01: (False, 10)",
        ], states);
        Assert.Empty(host.Exceptions);
    }

    /// <summary>On the second Sunday of the four weeks levels pay more coins, from Monday on they bring a club more points. One table tells of both.</summary>
    [Fact]
    public void AnEventThatEndsTakesNothingFromTheNextOne()
    {
        // The sheets are empty, so the rows that set the multiplier don't come from this test but
        // from what the game or its backend brings along.
        using var host = new LiveOpsHost("{}");
        var multiplier = MakeRegister().multiplierEventCfg = DataAsset.Create<MultiplierEventConfig>();
        host.Clock.Now = new DateTime(2027, 1, 10, 12, 0, 0, DateTimeKind.Utc);
        host.Download();
        var states = new List<(bool, string)> { (multiplier.isEnabled, multiplier.eventType) };
        // 08:00 UTC is midnight in Pacific Standard Time. At the first time one event ends as the
        // next begins, both writing the same fields, so the old values must be restored before the
        // new ones are written. The other way round, CLUB_POINTS would be lost.
        foreach (var time in (string[])["2027-01-11 08:00:01", "2027-01-13 08:00:01"])
        {
            host.GoTo(time);
            states.Add((multiplier.isEnabled, multiplier.eventType));
        }
        Assert.Equal([(true, "COINS"), (true, "CLUB_POINTS"), (false, "")], states);
        LorvaneGlobals.Inst = null;
    }

    /// <summary>Whoever plays over that midnight chooses among the new ones.</summary>
    [Fact]
    public void NewCardBacksTakeThePlaceOfTheOldOnes()
    {
        // The backend is given a time of its own here, on the same day as the game's clock below.
        using var host = new LiveOpsHost("{}", new Watch(2027, 1, 24));
        var hub = MakeRegister().eventHubFeatureConfig = DataAsset.Create<EventHubFeatureConfig>();
        host.Clock.Now = new DateTime(2027, 1, 24, 20, 0, 0, DateTimeKind.Utc);
        host.Download();
        // Single also checks that the new entry replaces the old one and isn't added to it. The
        // old object can be read after GoTo because its entry is not rewritten in place.
        var old = hub.cardBackSelectorHubConfigs.Single();
        host.GoTo("2027-01-25 08:00:01");
        var next = hub.cardBackSelectorHubConfigs.Single();
        Assert.Equal(("backs261228", "backs270125"), (old.id, next.id));
        Assert.NotEqual(old.optionOneCardBackType, next.optionOneCardBackType);
        LorvaneGlobals.Inst = null;
    }

    /// <summary>Each time all rows are applied anew, also those that stay as they are.</summary>
    [Fact]
    public void AScreenKeepsTheEntryThatItShows()
    {
        // The offer has no dates and holds all the time. The second row is there only to begin on
        // 9 March and so make the system apply everything again.
        using var host = new LiveOpsHost("""
            { "Offers": [ { "context": "Feature", "data": { "offers[id]": { "id": "shells", "price": 5 } } },
                { "context": "Feature", "startDate": "2024-03-09 00:00 UTC", "data": { "open": true } } ] }
            """);
        host.Download();
        var shown = host.Feature.offers.Single();
        host.GoTo("2024-03-09 00:00:01");
        // The array has a new object, while the one taken before keeps its id and price. Were the
        // old one reset to its authored values, a screen holding it would show an empty offer.
        Assert.NotSame(shown, host.Feature.offers.Single());
        Assert.Equal(("shells", 5), (shown.id, shown.price));
    }

    [Fact]
    public void WhatAFeatureRemembersOfItsTableGoesWithNewRows()
    {
        using var host = new LiveOpsHost("""
            { "Boss": [ { "context": "Boss", "startDate": "2024-03-09 00:00 UTC", "data": { "isFeatureEnabled": true } } ] }
            """);
        (MakeRegister().vidoruvurevConfigDb = DataAsset.Create<VidoruvurevConfigDb>()).Name = "Boss";
        host.Download();
        Services.Of<IBarrierService>().AfterBarrier = true;
        var track = Services.Of<IVidoruvurevDbWrapper>();
        // Asked before the row begins, so that an answer could be remembered. The same wrapper
        // must answer differently afterwards, which fails if it keeps the old one.
        Assert.False(track.IsFeatureEnabled());
        host.GoTo("2024-03-09 00:00:01");
        Assert.True(track.IsFeatureEnabled());
        LorvaneGlobals.Inst = null;
    }

    [Fact]
    public void APayloadWithOneChangedByteIsRefused()
    {
        using var host = new LiveOpsHost("""{ "Prices": [ { "context": "Feature", "data": { "price": 5 } } ] }""");
        // The text has to match the payload as it is sent, without a space after the colon. If
        // nothing were replaced, the payload would verify and the test would fail.
        host.Line = payload => payload.Replace("\"price\":5", "\"price\":1");
        host.LiveOps.StartDownloadData(false);
        // Download would wait for an initialization that doesn't come, so 200 seconds are simply
        // played.
        host.Pass(200);
        Assert.Equal((false, 10), (host.LiveOps.IsInitialized, host.Feature.price));
        // It asks again, but not all the time.
        Assert.InRange(host.Requests, 3, 6);

        // With the payload untouched the same game recovers, without a restart.
        host.Line = null;
        host.Download();
        Assert.Equal(5, host.Feature.price);
    }

    [Fact]
    public void TheStoredPayloadServesUntilThereIsANewerOne()
    {
        using var host = new LiveOpsHost("""{ "Prices": [ { "context": "Feature", "data": { "price": 5 } } ] }""");
        host.Download();
        // First the backend can be reached and has nothing newer, then there is no connection.
        // Both times the stored payload must do.
        foreach (var isOffline in (bool[])[false, true])
        {
            host.IsOffline = isOffline;
            host.Restart();
            // Restart has made a new Feature, so the 5 that follows was applied by the new game
            // and isn't left over.
            Assert.Equal(10, host.Feature.price);
            host.Download();
            Assert.Equal(5, host.Feature.price);
        }
        // The first download and the restart with a connection make two requests, and only the
        // first brings a payload. The offline try isn't counted at all.
        Assert.Equal((2, 1), (host.Requests, host.Payloads));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAPayloadThatVerifiesIsKept(bool inFile)
    {
        var folder = Application.DataFolder = Directory.CreateTempSubdirectory().FullName;
        using var host = new GameHost();
        using var key = RSA.Create(1024);
        var build = new TestBuild { PublicKeyXml = key.ToXmlString(false) };
        // Makes a new cache at each call, so what a later one knows must come from storage and not
        // from memory.
        ILiveOpsCache Cache() => inFile
            ? new LiveOpsCacheToFile(build, new PlayerPrefsService(), EngineDebugLogger.Inst, UpdateMgr.Inst, Path.Combine(folder, "cache"))
            : new LiveOpsCache(build, new PlayerPrefsService(), EngineDebugLogger.Inst, UpdateMgr.Inst);
        // The signature is made over signed + json, so any text in signed makes it wrong for the
        // json alone. The callback is the only sign of success: storing can be done with isStored
        // still false.
        bool Store(ILiveOpsCache cache, int version, string signed)
        {
            var isStored = false;
            var json = $$"""{"version":{{version}}}""";
            var storing = cache.CacheNewLiveOpsData(new CompressedString(json), Signature.CreateSignature(signed + json, key.ToXmlString(true)), () => isStored = true);
            host.StepUntil(() => storing.IsDone);
            return isStored;
        }
        object? Load(ILiveOpsCache cache)
        {
            var loading = cache.LoadOldLiveopsFromCache();
            host.StepUntil(() => loading.IsDone);
            return cache.LiveOpsData?["version"];
        }

        Assert.True(Store(Cache(), 45, ""));
        Assert.False(Store(Cache(), 46, "something else"));
        // The refused version 46 has left 45 in place. The second value is a long, because the
        // JSON number arrives as an object holding one, and a boxed int wouldn't equal it.
        Assert.Equal((45, 45L), (Cache().ServerVersion, Load(Cache())));

        // As text 12.7.20 begins with 12.7.2, so a comparison by prefix would wrongly accept what
        // the other version stored.
        build.CurrentAppVersion = new Version(12, 7, 20);
        Assert.Equal(0, Cache().ServerVersion);

        // The app version is put back first, so that only the changed key can be the cause of the
        // refusal.
        build.CurrentAppVersion = new Version(12, 7, 2);
        build.PublicKeyXml = RSA.Create(1024).ToXmlString(false);
        Assert.Null(Load(Cache()));
        Assert.Equal(0, Cache().ServerVersion);
        // Until then the preferences may still be written.
        host.Dispose();
        TestFolder.Remove(folder);
    }

    [Fact]
    public void ARowFollowsTheGroupsThatItAsksFor()
    {
        // The first row waits for a group; the second asks for none, has no context but a type,
        // and brings its change as script text instead of data.
        using var host = new LiveOpsHost("""
            { "Groups": [ { "context": "Feature", "game": "treasure", "data": { "price": 5 } },
                { "type": "FeatureConfig", "dataCompressed": "title = \"by script\"" } ] }
            """);
        host.Download();
        Assert.Equal((10, "by script"), (host.Feature.price, host.Feature.title));

        var game = GameEnvironment.Inst.GetEnvironment(GameEnvironment.gameKey);
        // Joining writes the price and leaving restores it, within the call and without a step of
        // the game. The second pair shows that a row that was taken back can apply again.
        foreach (var price in (int[])[5, 10, 5, 10])
        {
            game.AddOrRemoveSpecific("treasure", price == 5);
            Assert.Equal(price, host.Feature.price);
        }
        // Four changes were made, two of them joins, and the count is 2.
        Assert.Equal(2, host.LiveOps.ProcessedEnvironmentRows()["game"]);
    }

    [Fact]
    public void ARowWritesIntoAllThatItNamesAndNothingElse()
    {
        // Part is narrowed to its Lamp, which has glow but no Tag. Whole names no type, so object
        // and component are both written. Cellar is narrowed to the GameObject, which takes only
        // Tag. Unknown has a type that doesn't exist, and Misfit's expression finds a Lamp where a
        // FeatureConfig is asked for, so neither changes. The last row has no context and writes a
        // static field.
        using var host = new LiveOpsHost("""
            { "Lamps": [
                { "context": "Part", "type": "Lamp", "data": { "glow": 1, "Tag": "lit" } },
                { "context": "Whole", "data": { "glow": 2, "Tag": "lit" } },
                { "context": "/House/Cellar", "type": "GameObject", "data": { "glow": 3, "Tag": "lit" } },
                { "context": "Unknown", "type": "NoSuchLamp", "data": { "glow": 4, "Tag": "lit" } },
                { "context": "@Lamp.Find(\"Found\")", "type": "Lamp", "data": { "glow": 5 } },
                { "context": "@Lamp.Find(\"Misfit\")", "type": "FeatureConfig", "data": { "glow": 6 } },
                { "type": "Lamp", "data": { "allOf": "brass" } } ] }
            """);
        var house = new GameObject("House");
        string[] names = ["Part", "Whole", "Cellar", "Unknown", "Found", "Misfit"];
        // All are children of House, which the path /House/Cellar relies on.
        foreach (var name in names)
            new GameObject(name, typeof(Lamp)).Transform.SetParent(house.Transform);
        host.Download();

        Assert.Equal(["Part 1 ", "Whole 2 lit", "Cellar 0 lit", "Unknown 0 ", "Found 5 ", "Misfit 0 "],
            names.Select(static name => $"{name} {Lamp.Find(name).glow} {Lamp.Find(name).GameObject.Tag}"));
        Assert.Equal("brass", Lamp.allOf);
        // Takes back static fields as well, so "iron" is there again for other tests.
        host.LiveOps.RestoreAllDataAndResetAllCallbacks();
        Assert.All(names, static name => Assert.Equal((0, ""), (Lamp.Find(name).glow, Lamp.Find(name).GameObject.Tag)));
        Assert.Equal("iron", Lamp.allOf);
    }

    /// <summary>Screens and tables come when they are wanted, and are copied from each other. What they are made of stays as it was authored.</summary>
    [Fact]
    public void WhatComesLaterGetsItsRowsOnceAndAsLongAsTheyHold()
    {
        const string Weekend = """ "startDate": "2024-03-09 00:00 UTC", "endDate": "2024-03-11 00:00 UTC", "data": """;
        // Resources.Folder is switched to and fro: the host starts and runs on the game's own
        // content, and only the loads of this test use the test's folder.
        var ofTheGame = Resources.Folder;
        using var content = new ContentFolder();
        content.Template("porch", """<object name="Porch"><Lamp glow="1"/></object>""");
        content.Template("house", """<object name="House"><object template="porch"/><object name="Cellar" template="porch"/></object>""");
        content.Write("data/Prices.json", "{}");
        content.Write("scenes/street.xml", """<scene><object name="Porch"><Lamp glow="1"/></object></scene>""");
        var ofTheTest = Resources.Folder;
        // Loaded before the host exists, so it shows that a template from earlier stays as
        // authored, while its copy gets the rows.
        var porch = Resources.Load<GameObject>("porch");
        Resources.Folder = ofTheGame;
        // "colours[]" appends, so a row written twice into one lamp would show as "redred". The
        // row for Feature only serves to begin on 10 March and cause another round.
        using var host = new LiveOpsHost($$"""
            { "Lamps": [
                { "context": "Porch", "type": "Lamp", {{Weekend}} { "glow": 5, "colours[]": "red" } },
                { "context": "Prices", {{Weekend}} { "price": 5 } },
                { "context": "@Lamp.newest.Itself", {{Weekend}} { "glow": 7 } },
                { "context": "Feature", "startDate": "2024-03-10 00:00 UTC", "data": { "price": 5 } } ] }
            """);
        // Without a newest lamp the expression has no target yet; it finds one only after the
        // scene has loaded.
        Lamp.newest = null;
        host.Download();
        host.GoTo("2024-03-09 00:00:01");

        Resources.Folder = ofTheTest;
        var template = Resources.Load<GameObject>("house");
        var house = EngineObject.Instantiate(template);
        // A copy of a copy: house may already carry the rows' values here, and next must neither
        // get them twice nor take them for authored ones.
        var next = EngineObject.Instantiate(house);
        var alone = EngineObject.Instantiate(porch);
        var prices = Resources.Load<FeatureConfig>("Prices");
        SceneManager.Load("street", LoadMode.Additive);
        host.Pass(1);
        Resources.Folder = ofTheGame;
        string Now() => string.Join(", ", new[] { template, house, next, alone, porch, Lamp.newest!.GameObject }
            .SelectMany(static owner => owner.GetComponentsInChildren<Lamp>(true))
            .Select(static lamp => $"{lamp.Name} {lamp.glow}{string.Concat(lamp.colours)}")) + $", {prices.price}";
        const string Authored = "Porch 1, Cellar 1";
        // In order: the template's two lamps, two each of house and next, then alone, porch, the
        // scene's lamp and the price. Cellar has another name than the row, so it stays at 1. The
        // scene's Porch gets 5 and red from the first row, then 7 as the newest lamp.
        const string During = $"{Authored}, Porch 5red, Cellar 1, Porch 5red, Cellar 1, Porch(Clone) 5red, Porch 1, Porch 7red, 5";
        Assert.Equal(During, Now());

        // The rows are applied anew whenever one begins or ends.
        host.GoTo("2024-03-10 00:00:01");
        Assert.Equal(During, Now());

        host.GoTo("2024-03-11 00:00:01");
        // Next was copied from a house that had been written to, yet it returns to 1 without
        // colours. The price returns to FeatureConfig's own 10.
        Assert.Equal($"{Authored}, {Authored}, {Authored}, Porch(Clone) 1, Porch 1, Porch 1, 10", Now());
        Assert.Empty(host.Exceptions);
    }

    /// <summary>
    /// Months and years follow the calendar from the start: 2mo from 1 March is 31 + 30 = 61 days,
    /// 1mo from 31 January 2024 ends on 29 February after 29 days, and 1y from March 2023 crosses a
    /// leap day and has 366. "mo" is not read as minutes, a unit named twice counts once, order and
    /// words between don't matter, and text without a length gives zero.
    /// </summary>
    [Theory]
    [InlineData("1h30m", "2023-03-01", "01:30:00")]
    [InlineData("30M", "2023-03-01", "00:30:00")]
    [InlineData("2mo", "2023-03-01", "61.00:00:00")]
    [InlineData("2mo10m", "2023-03-01", "61.00:10:00")]
    [InlineData("1mo", "2024-01-31", "29.00:00:00")]
    [InlineData("1d1d", "2023-03-01", "1.00:00:00")]
    [InlineData("1y", "2023-03-01", "366.00:00:00")]
    [InlineData("90m and 1w", "2023-03-01", "7.01:30:00")]
    [InlineData("soon", "2023-03-01", "00:00:00")]
    public void ReadsALengthOfTime(string text, string start, string expected) =>
        Assert.Equal(expected, new LiveOpsTime().ParseTimeSpan(text, DateTime.Parse(start, System.Globalization.CultureInfo.InvariantCulture)).ToString());

    /// <summary>The game's register of tables, still empty.</summary>
    private static LorvaneGlobals MakeRegister()
    {
        var owner = new GameObject();
        // The object is switched off before the component is added, so the register never sits on
        // an active object here.
        owner.SetActive(false);
        return LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
    }
}
