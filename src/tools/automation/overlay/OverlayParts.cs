/*
 * Declares the components of the test overlay, which mainly hold references and settings for other
 * code to read. The commands panel and its button can point at each other, and the panel also
 * leads to the one for editing commands. The activators hold the prefabs of the overlay and of the
 * test information. There is hardly any behaviour: the button's handlers are empty, and the
 * version label switches itself off.
 */
namespace Brontal.Quorrel
{
    /// <summary>Shows a test's recording and playing. The game brings no templates for these panels.</summary>
    public class QuorrelCommandsPanel : Component
    {
        /// <summary>
        /// The first three modes each have an array of items below; Invalid has none. RecordMode is
        /// the zero value, so it is what an unset variable holds.
        /// </summary>
        public enum UiMode
        {
            RecordMode,
            PlayMode,
            DefaultMode,
            Invalid,
        }

        /// <summary>
        /// Null until it is filled in, like the other references of this panel, so code that uses
        /// them has to allow for that.
        /// </summary>
        [Stored("_quorrelButton")]
        internal QuorrelButton? QuorrelButton { get; set; }

        [Stored("_recordButtonLabel")]
        internal Label? RecordButtonLabel { get; set; }

        [Stored("_playButtonLabel")]
        internal Label? PlayButtonLabel { get; set; }

        [Stored("_feedbackLabel")]
        internal Label? FeedbackLabel { get; set; }

        [Stored("_testNameLabels")]
        internal Label[]? TestNameLabels { get; set; }

        [Stored("_recordModeItems")]
        internal GameObject[]? RecordModeItems { get; set; }

        [Stored("_playModeItems")]
        internal GameObject[]? PlayModeItems { get; set; }

        [Stored("_defaultModeItems")]
        internal GameObject[]? DefaultModeItems { get; set; }

        [Stored("_editCommandPanel")]
        internal QuorrelEditCommandPanel? EditCommandPanel { get; set; }

        [Stored("_recordWaitsToggle")]
        internal Toggle? RecordWaitsToggle { get; set; }
    }

    public class QuorrelButton : Component, IDragHandler, IPointerClickHandler
    {
        [Stored("_commandsPanel")]
        internal QuorrelCommandsPanel? CommandsPanel { get; set; }

        /// <summary>
        /// IDragHandler requires this method; dragging the button moves nothing.
        /// </summary>
        public void OnDrag(PointerEvent data)
        {
        }

        /// <summary>
        /// Required by IPointerClickHandler. A click doesn't open CommandsPanel from here.
        /// </summary>
        public void OnPointerClick(PointerEvent data)
        {
        }
    }

    public class QuorrelTestInformation : Component
    {
        /// <summary>
        /// Each position has a RectTransform of the same name below, so a new position needs a new
        /// field as well.
        /// </summary>
        public enum ScreenPosition
        {
            PortraitUp,
            PortraitMiddle,
            PortraitDown,
            LandscapeUp,
            LandscapeMiddle,
            LandscapeDown,
        }

        /// <summary>
        /// Each type has its own icon below, while both share one text label.
        /// </summary>
        public enum QuorrelTextInformationType
        {
            Warning,
            Error,
        }

        public Image? testsInformationWarningIcon;
        public Image? testsInformationErrorIcon;
        public Label? testsInformationText;
        /// <summary>
        /// The only transform here that belongs to no ScreenPosition.
        /// </summary>
        public RectTransform? baseRectTransform;
        public RectTransform? portraitUpRectTransform;
        public RectTransform? portraitMiddleRectTransform;
        public RectTransform? portraitDownRectTransform;
        public RectTransform? landscapeUpRectTransform;
        public RectTransform? landscapeMiddleRectTransform;
        public RectTransform? landscapeDownRectTransform;
    }

    public class QuorrelTestInformationActivator : Component
    {
        /// <summary>
        /// PortraitUp unless something else is set, as that is the enum's zero value.
        /// </summary>
        public QuorrelTestInformation.ScreenPosition informationScreenPosition;

        [Stored("_quorrelTestInformationPrefab")]
        internal GameObject? QuorrelTestInformationPrefab { get; set; }
    }

    public class QuorrelOverlayActivator : Component
    {
        /// <summary>
        /// Other classes can read the prefab but not replace it.
        /// </summary>
        [Stored("_overlayPrefab")]
        public GameObject? OverlayPrefab { get; private set; }
    }

    public class StartupCompleteDisplay : Component
    {
        [Stored("_text")]
        internal Label? Text { get; set; }

        [Stored("_canvasGroup")]
        internal CanvasGroup? CanvasGroup { get; set; }
    }

    /// <summary>
    /// Adds nothing to Component, so it works as a mark: an object that carries it can be found by
    /// this type.
    /// </summary>
    public class QuorrelSlider : Component;

    public class VersionLabel : Component
    {
        /// <summary>
        /// A constant is built into the code that uses it, so other assemblies see a changed value
        /// only once they are built again.
        /// </summary>
        public const string versionSufix = "Tessick v";

        public Label? versionLabel;

        /// <summary>
        /// Runs on creation, so the component is off from the start unless other code enables it.
        /// </summary>
        protected override void OnCreated() => Enabled = false;
    }
}

namespace Quorrel.Scripts
{
    /// <summary>
    /// Click is the zero value, so an unset variable of this type means a click.
    /// </summary>
    public enum PointerAction
    {
        Click,
        Down,
        Up,
    }

    public class AutomationRunner : Component
    {
        public const string UndefinedCrashReason = "UNDEFINED";

        [Stored("_dontDestroyOnLoad")]
        internal bool DontDestroyOnLoad { get; set; }

        [Stored("_frameSynchMarkerCanvas")]
        internal GameObject? FrameSynchMarkerCanvas { get; set; }
    }
}
