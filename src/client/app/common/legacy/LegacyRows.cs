/*
 * LegacyTable.Read fills these records by reflection, taking one comma-separated cell for each
 * public field in the order GetFields gives them. Adding, removing or moving a field therefore
 * shifts the cells of all that follow, in that row and the next ones.
 */
namespace Veylorn;

// The columns of the old tables, in the tables' order.

public sealed record QuestList
{
    public int _id;
    public string _name = "";
    public int _place, _stepMax, _stamina, _difficulty, _type, _reqChara;
}

public sealed record MapParameter
{
    public int _id;
    public string _name = "";
    public int _iconType, _nullPos;
    public float _posX, _posY;
    public int _activeFlg;
    public string _enemyTbl = "", _detail = "";
}

public sealed record EffectList
{
    public int _id;
    public string _attack = "", _arrow = "", _magic = "";
    public int _special;
    public string _breath = "", _bomb = "";
}

public sealed record CharaDesignData
{
    public int _cid;
    public string _modelFile = "";
    public int _spriteID;
}
