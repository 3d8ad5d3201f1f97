[NotBuilt]
public class GlobalEmitters : Component;
