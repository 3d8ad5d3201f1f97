/// <summary>Plays a story on the table: characters, speech and the iris between pictures.</summary>
[NotBuilt]
public partial class Cutscene : Dispatcher
{
    public bool autoStart;
    public float beforeCutsceneWaitDuration;
    public float afterCutsceneWaitDuration = 2;
    public bool skipped;
    public Participant[] participants = [];
    public DialogScreen[] screens = [];
    public GameObject? irisTemplate;

    [NotStored]
    public CoroutineHandle? cutsceneSequence;

    public CoroutineHandle? Show() => null;

    public void Show(Dispatcher? sender)
    {
    }

    public void CancelShow(Dispatcher? sender)
    {
    }

    public DialogScreen? GetCurrentScreen() => null;

    public void EndCurrentScreen(Dispatcher? sender)
    {
    }

    [Serializable]
    public class Participant
    {
        public string name = "";
        public Transform? root;
        public Rig? rig;
        public bool playedFirstAnim;
    }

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
