namespace Veylorn;

/// <summary>The stages on which battles are fought.</summary>
public sealed class daBattleInfo
{
    readonly MasterList<BattleBG> _stages = new(stage => stage.id);

    public BattleBG? get(int id) => _stages.Find(id);
    public int GetBgFlag(int id) => get(id)?.flag ?? 0;
    public string GetBgName(int id) => get(id)?.bg_name ?? "";

    public void FromJSONDictionary(Dictionary<string, object?> dic) => _stages.Publish(Json.ReadRows<BattleBG>(dic, "battle_bg"));
}

public sealed class BattleBG
{
    public int id;
    /// <summary>What boss patterns and abilities ask of a stage.</summary>
    public int flag;
    public string bg_name = "";
    /// <summary>The effects laid over the normal field and over the six-lane one; empty for none.</summary>
    public string effect_s = "", effect_l = "";
    /// <summary>With its lowest bit a stage stays when the field changes during a battle.</summary>
    public int change_flag;
}
