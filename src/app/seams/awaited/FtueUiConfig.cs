[NotBuilt]
public class FtueUiConfig : DataAsset;
