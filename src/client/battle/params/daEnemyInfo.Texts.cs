/*
 * Logs each request for an enemy's text as unbuilt and answers with an empty one.
 */
namespace Veylorn;

public sealed partial class daEnemyInfo
{
    [Unbuilt("the texts about enemies")]
    public string GetEnemyText(int id)
    {
        Log.Unbuilt();
        return "";
    }
}
