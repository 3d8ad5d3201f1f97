public interface IZuvsTreasureAnalytics
{
    void SendUpdatedRewardsUsedEvent(string calendarConfigId, string trackConfigId);

    void SendZuvClickedFromMapEvent();

    void SendZuvFtueEvent();

    void SendZuvWinSequenceEvent(int version);
}

public sealed class ZuvsTreasureAnalytics : IZuvsTreasureAnalytics
{
    public const string EVENT_NAME = "zuv_treasure";

    public void SendUpdatedRewardsUsedEvent(string calendarConfigId, string trackConfigId) => Send("updated_rewards", calendarConfigId, trackConfigId);

    public void SendZuvClickedFromMapEvent() => Send("map_click");

    public void SendZuvFtueEvent() => Send("ftue");

    public void SendZuvWinSequenceEvent(int version) => Send("updated_win_sequence", number: version);

    private static void Send(string what, string first = "", string second = "", int number = 0) =>
        UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, what, ZuvsTreasurePlayerData.Inst.zuvsTreasureSessionId.Data, first, second, number);
}
