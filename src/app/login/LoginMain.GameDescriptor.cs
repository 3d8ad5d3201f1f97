/*
 * Describes the game to the service that launches it: fixed names and switches, the scene to start
 * with and a state that can be watched. LoginMain makes one for each launch and hands it the hub
 * descriptor, which may be null.
 */
using Vexo.Utils.Events;

public partial class LoginMain
{
    /// <summary>The one game of this program.</summary>
    public sealed class LorvaneGameDescriptor(IHubLevelDescriptorService? hubDescriptor) : IGameDescriptor
    {
        private const string MainScene = "lorvane";

        private Vexo.Games.GameState state;

        public event EventHandler<ValueChangedEventArgs<Vexo.Games.GameState>>? StateChanged;

        public string GameId => "lorvane_solitaire";

        public string GameMetricPath => "lorvane";

        public string VersionId => "default";

        public string Title => "Lorvane Solitaire";

        /// <summary>
        /// Falls back to the main scene both without a hub descriptor and when it names no scene.
        /// </summary>
        public string PrimaryScene => hubDescriptor?.sceneAfterLogin ?? MainScene;

        public bool VexoEnabled => true;

        public bool VexoBoostsEnabled => true;

        public bool IsVexoEnabled => true;

        public string VexoDisabledMessage => Text.Inst.TranslateWithFallback("unknown_error_msg_label", "Sorry! Please try again later.");

        public Vexo.Games.GameState State
        {
            get => state;
            set
            {
                if (state == value)
                    return;
                // Stored before the event, so a handler that reads State sees the new value.
                state = value;
                StateChanged?.Invoke(this, new ValueChangedEventArgs<Vexo.Games.GameState>(value));
            }
        }
    }
}
