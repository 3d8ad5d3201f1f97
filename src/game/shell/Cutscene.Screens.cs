/// <summary>What a story is made of.</summary>
public partial class Cutscene
{
    [Serializable]
    public class Participant
    {
        public string name = "";
        public Transform? root;

        [NotStored]
        public Rig? rig;

        [NotStored]
        public bool playedFirstAnim;
    }

    /// <summary>What one character does as a screen begins. With <see cref="show"/> and <see cref="hide"/> he appears if he was away, and the other way round.</summary>
    [Serializable]
    public class CharacterAction
    {
        public string participantName = "";
        public string animName = "";
        public Transform? turnToFace;
        public bool teleport;
        public Vector3 teleportPos;
        public bool show;
        public bool hide;
        public bool tempHide;

        [NotStored]
        public Participant? participant;
    }

    [Serializable]
    public class TransitionSettings
    {
        public bool doIris;
        public float irisOutDuration = 0.4f;
        public float irisWaitOnBlackScreenTime = 0.2f;
        public float irisInDuration = 0.4f;
    }

    [Serializable]
    public class DialogScreen
    {
        public string name = "";
        public float timeout = 20;
        public bool tappable;
        public CharacterAction[] characterActions = [];
        public TransitionSettings transition = new();
        public EventCallback? onStartAction;
    }
}
