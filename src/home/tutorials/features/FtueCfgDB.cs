/// <summary>The short tutorials that features start themselves.</summary>
public class FtueCfgDB : DataAsset
{
    public FtueCfg[] ftues = [];

    public static FtueCfgDB? Inst => LorvaneGlobals.Inst?.ftueDBCfg;

    public class FtueCfg
    {
        public string name = "";

        /// <summary>A note for authors.</summary>
        public string requirements = "";
        public string analytic_action = "";
        public FtueActor actor;

        /// <summary>The steps in order, at least one.</summary>
        public FtueState[] states = [];
    }
}
