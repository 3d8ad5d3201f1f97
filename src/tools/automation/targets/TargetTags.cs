/*
 * Defines the components that mark objects for automated tests: tags with an id or a name, delays,
 * and markers without members. A plain named tag keeps the name that was stored or set, while two
 * derived ones work theirs out on creation.
 */
using System.Diagnostics;

namespace Brontal.Quorrel
{
    public class AutomationTag : Component
    {
        [Stored("_automationId")]
        public string AutomationId { get; private set; } = "";

        [Stored("_isCollection")]
        public bool IsCollection { get; private set; }
    }

    /// <summary>Gives an object a name that tests find it by.</summary>
    public class NamedTargetTag : Component
    {
        [Stored("_targetName")]
        public string? TargetName { get; set; }

        /// <summary>
        /// Takes effect only for callers compiled with the QUORREL symbol. There it follows the
        /// rules of AddNamedTargetTag: an object that is already tagged keeps its old name, and a
        /// missing one throws.
        /// </summary>
        [Conditional("QUORREL")]
        public static void SetTargetName(GameObject sceneObject, string targetName) => TaggingToolsRuntime.AddNamedTargetTag(sceneObject, targetName);

        [Conditional("QUORREL")]
        public static void SetTargetNameOnChildren<T>(GameObject sceneObject, string targetName) where T : class =>
            sceneObject.GetComponentsInChildren<T>();
    }

    public class PredefinedNamedTargetTag : NamedTargetTag
    {
        [Stored("_predefinedName")]
        private string? predefinedName;

        /// <summary>
        /// Replaces whatever name the base tag had stored, even with null when no predefined name
        /// is set.
        /// </summary>
        protected override void OnCreated() => TargetName = predefinedName;
    }

    /// <summary>Begins its name with the parent's: "_close" becomes "ShopPopup_close".</summary>
    public class PrefixParentNamedTargetTag : NamedTargetTag
    {
        /// <summary>
        /// Joining treats null as empty, so an object without a parent keeps its own name. The
        /// parent's name is read at this moment only; renaming or moving the object later doesn't
        /// change TargetName.
        /// </summary>
        protected override void OnCreated() => TargetName = Transform.Parent?.GameObject.Name + TargetName;
    }

    public class AutomationDelayer : Component
    {
        /// <summary>A test waits this long before it touches the object.</summary>
        [Stored("_secondsToWaitBeforeInteraction")]
        public float SecondsToWaitBeforeInteraction { get; private set; }
    }

    public class QuorrelAutoInteract : Component
    {
        [Stored("_interactDelaySeconds")]
        private float interactDelaySeconds = 1;
    }

    public class Target
    {
        public GameObject? TargetObject { get; set; }

        public Collider? Collider { get; set; }

        public Vector3 WorldPosition { get; set; }
    }

    public class TargetFinder;
}

namespace Quorrel
{
    /// <summary>Tests leave the object alone.</summary>
    public class QuorrelIgnore : Component;
}

namespace Core
{
    public class QuorrelTagger : Component;
}
