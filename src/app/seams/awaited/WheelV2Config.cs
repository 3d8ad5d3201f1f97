[NotBuilt]
public class WheelV2Config : DataAsset;
