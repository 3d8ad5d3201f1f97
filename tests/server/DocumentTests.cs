using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class DocumentTests : IDisposable
{
    private readonly BackendFixture game = new();

    public void Dispose() => game.Dispose();

    private static JsonObject Parse(string text) => JsonNode.Parse(text.Replace('\'', '"'))!.AsObject();

    [Theory]
    [InlineData("{}", "{'wild':{'_t_':'SyncIntData','_v_':{'data':4}}}", "{'wild':{'_t_':'SyncIntData','_v_':{'data':4}}}")]
    [InlineData("{'wild':{'_t_':'SyncIntData','_v_':{'data':10}}}", "{'wild':{'_t_':'SyncIntData','_v_':{'data':4}}}", "{'wild':{'_t_':'SyncIntData','_v_':{'data':14}}}")]
    [InlineData("{'wild':{'_t_':'SyncIntData','_v_':{'data':3}}}", "{'wild':{'_t_':'SyncIntData','_v_':{'data':-5}}}", "{'wild':{'_t_':'SyncIntData','_v_':{'data':0}}}")]
    [InlineData("{'debt':{'_t_':'SyncIntData','_v_':{'data':3}}}", "{'debt':{'_t_':'SyncIntData','_v_':{'data':-5,'min':-2147483648,'max':9}}}", "{'debt':{'_t_':'SyncIntData','_v_':{'data':-2}}}")]
    [InlineData("{'seen':{'_t_':'SyncBoolData','_v_':{'data':true}}}", "{'seen':{'_t_':'SyncBoolData','_v_':{'data':false}}}", "{'seen':{'_t_':'SyncBoolData','_v_':{'data':true}}}")]
    [InlineData("{'name':'a','kept':1}", "{'name':'b'}", "{'name':'b','kept':1}")]
    [InlineData(
        "{'boosters':{'Hook':{'_t_':'SyncIntData','_v_':{'data':1}}}}",
        "{'boosters':{'Hook':{'_t_':'SyncIntData','_v_':{'data':2}},'Bomb':{'_t_':'SyncIntData','_v_':{'data':5}}}}",
        "{'boosters':{'Hook':{'_t_':'SyncIntData','_v_':{'data':3}},'Bomb':{'_t_':'SyncIntData','_v_':{'data':5}}}}")]
    [InlineData(
        "{'offers':{'a':{'_t_':'Offer','_v_':{'data':{'bought':{'_t_':'SyncIntData','_v_':{'data':1}},'end':7}}}}}",
        "{'offers':{'a':{'_t_':'Offer','_v_':{'data':{'bought':{'_t_':'SyncIntData','_v_':{'data':1}}}}}}}",
        "{'offers':{'a':{'_t_':'Offer','_v_':{'data':{'bought':{'_t_':'SyncIntData','_v_':{'data':2}},'end':7}}}}}")]
    public void ChangesEnterByTheirKind(string stored, string posted, string expected) =>
        Assert.Equal(Parse(expected).ToJsonString(), DocumentMerge.Merge(Parse(stored), Parse(posted)).ToJsonString());

    [Fact]
    public void EachInstallationLearnsWhetherItsOwnLastPostArrived()
    {
        var owner = (string)game.SignUp()["uuid"]!;
        Assert.Equal((5, 1), Post("phone", 1, 5));
        Assert.Equal((5, 1), Post("phone", 1, 5));
        Assert.Equal((7, 1), Post("tablet", 1, 2));
        Assert.Equal((8, 2), Post("tablet", 2, 1));

        // A second post of the phone got lost: the number must not make it believe otherwise.
        Assert.Equal((8, 1), Read(game.Get($"syncdatastore?namespaces=Goods.{owner},Other.{owner}&currentTime=1&versionKey=phone")));
        Assert.Equal((11, 3), Post("phone", 3, 3));

        (int, int) Post(string installation, int version, int change) => Read(game.Post("syncdatastore", new JsonObject
        {
            ["Goods"] = new JsonObject
            {
                ["uuid"] = owner,
                ["jsonData"] = Parse($"{{'wild':{{'_t_':'SyncIntData','_v_':{{'data':{change}}}}}}}"),
                ["versionKey"] = installation,
                ["versionValue"] = version,
            },
        }));

        static (int, int) Read(JsonNode reply)
        {
            var document = Assert.Single(reply["_embedded"]!.AsObject()).Value!;
            return ((int)document["jsonData"]!["wild"]!["_v_"]!["data"]!, (int)document["versionValue"]!);
        }
    }

    [Fact]
    public void OnlyTheOwnerReadsAndChangesADocument()
    {
        var owner = (string)game.SignUp()["uuid"]!;
        game.SignUp();
        var post = new JsonObject { ["uuid"] = owner, ["jsonData"] = Parse("{'a':1}"), ["versionKey"] = "k", ["versionValue"] = 1 };
        Assert.Equal("auth failure", (string)game.Post("syncdatastore", new JsonObject { ["Goods"] = post })["_embedded"]!["Goods"]!["error"]!);
        Assert.Equal("auth failure", (string)game.Get($"syncdatastore?namespaces=Goods.{owner}")["__CODE"]!);
        Assert.Empty(game.Get($"syncdatastore?namespaces=CollectionSyncNamespace.{owner}")["_embedded"]!.AsObject());
    }

    /// <param name="days">By so much the clock is ahead when the document changes.</param>
    /// <param name="returns">What is there again when it is right.</param>
    [Theory]
    [InlineData(30, "currentEventId", "", "before")]
    [InlineData(-30, "currentEventId", "", "before")]
    [InlineData(30, "currentEventId", "after", "before")]
    [InlineData(0, "currentEventId", "after", "after")]
    // What was bought meanwhile stays.
    [InlineData(30, "currentActiveBaseDripId", "", "before")]
    [InlineData(30, "currentActiveBaseDripId", "after", "after")]
    [InlineData(30, "currentActivePiggyBankId", "", "before")]
    [InlineData(30, "currentActivePiggyBankId", "", "", true)]
    public void WhatAWrongClockEndsGoesOn(double days, string running, string change, string returns, bool isBought = false)
    {
        var time = new SetClock(new DateTimeOffset(2026, 12, 9, 12, 0, 0, TimeSpan.Zero));
        using var game = new BackendFixture(time: time);
        var owner = (string)game.SignUp()["uuid"]!;
        time.Now += TimeSpan.FromDays(1);
        Post("before", 1);
        time.Now += TimeSpan.FromDays(days);
        if (isBought) game.Post("piggy_bank/log_purchase", new JsonObject { ["tuid"] = owner, ["status"] = "purchased" });
        Post(change, 2);
        time.Now += TimeSpan.FromMinutes(10) - TimeSpan.FromDays(days);
        var document = game.Get($"syncdatastore?namespaces=Offer.{owner}&versionKey=phone")["_embedded"]!["Offer"]!;
        Assert.Equal((returns, returns == change ? 0 : 1), ((string)document["jsonData"]![running]!, (int)document["returned"]!));

        void Post(string id, int version) => game.Post("syncdatastore", new JsonObject
        {
            ["Offer"] = new JsonObject { ["uuid"] = owner, ["jsonData"] = new JsonObject { [running] = id }, ["versionKey"] = "phone", ["versionValue"] = version },
        });
    }
}
