/// <summary>Asks before a game that counts for nothing else is given up.</summary>
public class GenericLossAversionView : LossAversionView<GenericLossAversionView>;
