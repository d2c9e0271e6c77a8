namespace Veylorn;

public sealed partial class DataManager
{
    readonly ClientData _clientData = new();

    public static ClientData clientData => _inst._clientData;

    /// <summary>The one component through which the game calls its server.</summary>
    [Unbuilt("made together with the hub")]
    public static DataAccessor accessor { get; } = new();
}
