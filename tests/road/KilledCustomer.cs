using Halcyra.Networking;
using Halcyra.Utils.Json;
using Server;
using Tests.Data;
using Trouble = Server.Trouble;

namespace Tests.Road;

/// <summary>
/// Pays for things and fetches what is his over a line that loses, delays and repeats, until the program is killed. After the next start he must get
/// all of it, and once. He says what went wrong.
/// </summary>
internal sealed class KilledCustomer(RoadPlayer player, string notes, Random chance)
{
    public const string Wrong = "wrong: ";

    private static readonly Trouble[] Troubles = [Trouble.NoConnection, Trouble.LostReply, new() { Delay = TimeSpan.FromSeconds(1) }, new() { Delay = TimeSpan.FromSeconds(8) }];

    private static bool IsKept => new IStorableRoot[] { PlayerData.GetPlayerData(), StoreInventory.Inst, GoalSyncNamespace.Inst, FreeCoinTimerSyncData.Inst }.All(GamePrefs.Inst.IsWritten)
        && SessionHost.IsSettled;

    /// <summary>Takes the player's folder, how far his clock is ahead, and a seed; a fourth word makes him only fetch what is left.</summary>
    public static int Run(string[] arguments)
    {
        Victim.EndWithTheTest();
        var clock = new Watch(2027, 1, 7) { Ahead = TimeSpan.Parse(arguments[1]) };
        try
        {
            using var player = RoadPlayer.Return(arguments[0], clock);
            new KilledCustomer(player, Path.Combine(arguments[0], "deal.json"), new Random(int.Parse(arguments[2]))).Run(arguments.Length > 3);
            return 0;
        }
        catch (Exception exception)
        {
            Say(Wrong + exception.Message);
            return 1;
        }
    }

    private void Run(bool isLast)
    {
        player.Frame = 0.04f;
        player.StepUntil("the animals are known", static () => Services.Of<IAnimalSanctuaryManager>().GetSanctuary() != null);
        // So each has the same in it.
        GiftBoxDBCfg.Inst!.GetGiftBoxById("GiftShell")!.cardIds = ["undo"];
        if (File.Exists(notes))
            Finish(JsonText.Read<Note>(File.ReadAllText(notes))!);
        while (!isLast)
            Make(chance.GetItems(Deal.All, 1)[0]);
    }

    private void Make(Deal deal)
    {
        if (!deal.Lay(player))
            return;
        player.StepUntil("the disk and the backend know", static () => IsKept);
        var note = new Note { deal = deal.Name, worth = deal.Has, gain = deal.Gain(), money = Money, cost = deal.Cost?.Invoke() ?? 0 };
        SafeFile.Write(notes, System.Text.Encoding.UTF8.GetBytes(JsonText.Write(note)));
        Say($"wants {deal.Name}");
        var isBad = chance.Next(4) > 0;
        RoadPlayer.OnTheWay = request => isBad && chance.Next(3) == 0 ? Disturb(request) : null;
        Go(deal);
        player.Step(chance.Next(600));
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the line is good again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        Finish(note);
    }

    private Trouble? Disturb(Request request)
    {
        if (chance.Next(Troubles.Length + 1) is var which && which < Troubles.Length)
            return Troubles[which];
        ((BackendDoor)NetworkDoor.Handler).Backend.Answer(request);
        return null;
    }

    /// <summary>Whoever hasn't got it goes there again, but pays no second time.</summary>
    private void Finish(Note note)
    {
        var deal = Array.Find(Deal.All, one => one.Name == note.deal)!;
        player.ComeHome();
        if (deal.Has == note.worth && (note.cost == 0 || Money < note.money))
            Go(deal);
        for (var patience = 1500; patience > 0 && !IsRight(); patience--)
            player.Step();
        player.ComeHome();
        player.Step(100);
        if (!IsRight())
            Say($"{Wrong}{note.deal} has brought {deal.Has - note.worth} instead of {note.gain}, and cost {note.money - Money} instead of {note.cost}");
        File.Delete(notes);
        Say($"has {note.deal}");

        bool IsRight() => (deal.Has, Money) is var has && (has == (note.worth + note.gain, note.money - note.cost) || note.cost > 0 && has == (note.worth, note.money));
    }

    private void Go(Deal deal)
    {
        deal.Begin?.Invoke();
        foreach (var button in deal.Way)
        {
            for (var patience = 500; patience > 0 && player.Find(button) == null; patience--)
                player.Step();
            if (player.Find(button) is { } found)
                player.Click(found);
        }
    }

    private static int Money => ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;

    private static void Say(string what) => Console.WriteLine(what.ReplaceLineEndings(" | "));

    /// <summary>What he had before, and what he is about to get.</summary>
    private sealed class Note
    {
        public string deal = "";
        public long worth;
        public long gain;
        public int money;
        public int cost;
    }
}
