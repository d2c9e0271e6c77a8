namespace Veylorn;

public sealed partial class DataManager
{
    [Unbuilt("the offset learned from the server")]
    public static int getServerTime() => (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();
}
