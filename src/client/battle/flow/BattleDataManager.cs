namespace Veylorn;

/// <summary>The enemy waves of the coming battle.</summary>
public static partial class BattleDataManager
{
    public static int _enesetID;
    public static EnesetList[]? _enesetList;

    public static void SetEnemyList(int id, EnesetList[] waves) => (_enesetID, _enesetList) = (id, waves);

    /// <summary>Scatters enemies with event points over the waves.</summary>
    [Unbuilt("the enemies with event points")]
    public static void SetRareEnemyList(int normal, int rare) => Log.Unbuilt();

    [Unbuilt("the enemies with event points")]
    public static void ClearRareEnemyList() { }
}
