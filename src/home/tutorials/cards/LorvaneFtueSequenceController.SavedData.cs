public partial class LorvaneFtueSequenceController
{
    public class SavedData : IStorableRoot
    {
        public LorvaneFtueType ftueState;
        public BoosterFtueState boosterFtueState;
        public Dictionary<string, bool> storyFtueTriggeredFlags = [];

        public void GetInfo(out string KEY) => KEY = LorvaneFtueSequenceController.KEY;

        public IStorable Clone()
        {
            var copy = (SavedData)MemberwiseClone();
            copy.storyFtueTriggeredFlags = new Dictionary<string, bool>(storyFtueTriggeredFlags);
            return copy;
        }

        public bool HasTriggeredStoryFtue(string storyId) => storyFtueTriggeredFlags.GetValueOrDefault(storyId);

        public void SetStoryFtueFlagAsShown(string key)
        {
            if (storyFtueTriggeredFlags.TryAdd(key, true))
                Save();
        }

        public void Save() => GamePrefs.Inst.Save(this, true);
    }
}
