/*
 * The calls around server data and the one that clears progress only reach the log, changing
 * nothing here.
 */
namespace Veylorn;

public sealed partial class daTotalFavor
{
    [Unbuilt("the player's progress")]
    public void ClearProgress() => Log.Unbuilt();

    [Unbuilt("the missions cleared by a battle")]
    public void OnPreDispatchServerData() => Log.Unbuilt();

    [Unbuilt("the missions cleared by a battle")]
    public void OnPostDispatchServerData() => Log.Unbuilt();
}
