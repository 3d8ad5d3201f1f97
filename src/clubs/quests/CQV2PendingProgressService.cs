/// <summary>What games have added to the club's quest without the server having confirmed it. It outlives the program.</summary>
public sealed class CQV2PendingProgressService(IOwnPrefsService prefs)
{
    private const string QuestKey = "club-quest-pending-progress-quest-id";
    private const string ProgressKey = "club-quest-pending-progress";

    /// <summary>The player's part as the server knew it then.</summary>
    private const string KnownKey = "club-quest-pending-progress-2";

    public int Get(string? questId) => !string.IsNullOrEmpty(questId) && prefs.GetString(QuestKey, "") == questId ? prefs.GetInt(ProgressKey, 0) : 0;

    /// <summary>What was added to an earlier quest is lost.</summary>
    public void Add(CQV2QuestDisplayModel quest, int progress) => Keep(quest, Get(quest.questInstanceId) + progress);

    /// <summary>What the server has counted meanwhile isn't pending any more, nor what can't count any more.</summary>
    public void Sync(CQV2QuestDisplayModel quest)
    {
        var pending = Get(quest.questInstanceId);
        if (pending <= 0)
            return;
        var counted = quest.playerContribution - prefs.GetInt(KnownKey, 0);
        Keep(quest, counted < 0 || quest.playerContribution >= quest.playerMax || quest.IsComplete() ? 0 : pending - counted);
    }

    private void Keep(CQV2QuestDisplayModel quest, int pending)
    {
        if (pending > 0)
        {
            prefs.SetString(QuestKey, quest.questInstanceId);
            prefs.SetInt(ProgressKey, pending);
            prefs.SetInt(KnownKey, quest.playerContribution);
        }
        else
            Array.ForEach([QuestKey, ProgressKey, KnownKey], prefs.DeleteKey);
        prefs.Save();
    }
}
