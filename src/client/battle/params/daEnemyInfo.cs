namespace Veylorn;

/// <summary>What quests tell beforehand of their enemies.</summary>
public sealed class daEnemyInfo
{
    EnemyInfoData[]? _texts;

    /// <summary>Empty for an unknown id.</summary>
    public string GetEnemyText(int id) => _texts?.FirstOrDefault(text => text.id == id)?.name ?? "";

    public void FromJSONDictionary(Dictionary<string, object?> dic) => _texts = Json.ReadRows<EnemyInfoData>(dic, "enemy_info") ?? _texts;

    sealed class EnemyInfoData
    {
        public int id;
        public string name = "";
    }
}
