/// <summary>What the server last told of the club's quest, so that it is there before the first answer of a run.</summary>
public class CQV2QuestModelCache : IStorableRoot
{
    public const string KEY = "CQV2QuestModelCache";

    /// <summary>By the place where a quest is shown.</summary>
    public Dictionary<string, CQV2QuestDisplayModel> data = [];
    public MaxedClubQuestClubMembersModel? _currentMaxedClubQuestMembers;

    public static CQV2QuestModelCache Load()
    {
        CQV2QuestModelCache? saved = null;
        GamePrefs.Inst.Load(ref saved);
        return saved!;
    }

    public void GetInfo(out string KEY) => KEY = CQV2QuestModelCache.KEY;

    public IStorable Clone() => new CQV2QuestModelCache
    {
        data = data.ToDictionary(static quest => quest.Key, static quest => (CQV2QuestDisplayModel)quest.Value.Clone()),
        _currentMaxedClubQuestMembers = (MaxedClubQuestClubMembersModel?)_currentMaxedClubQuestMembers?.Clone(),
    };

    public CQV2QuestDisplayModel? GetQuestModel(string slotId) => data.GetValueOrDefault(slotId);

    public void CacheQuestModel(string slotId, CQV2QuestDisplayModel model)
    {
        data[slotId] = model;
        SaveCache();
    }

    public void RemoveQuestModel(string slotId)
    {
        if (data.Remove(slotId))
            SaveCache();
    }

    public void CacheMaxedClubQuestClubMembersModel(MaxedClubQuestClubMembersModel model)
    {
        _currentMaxedClubQuestMembers = model;
        SaveCache();
    }

    private void SaveCache() => GamePrefs.Inst.Save(this, true);
}
