/// <summary>Marks the object that darkens the corners of a scene.</summary>
public class VignetteFX : Component;
