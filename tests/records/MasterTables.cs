using Veylorn;

namespace Veylorn.Tests;

/// <summary>Fills the hub's stores from short tables, and leaves an empty hub behind.</summary>
public abstract class MasterTables : IDisposable
{
    protected MasterTables() => DataManager.CreateInstance();

    public void Dispose()
    {
        DataManager.CreateInstance();
        GC.SuppressFinalize(this);
    }

    protected static Dictionary<string, object?> Table(string json) =>
        Assert.IsType<Dictionary<string, object?>>(Json.Deserialize(json));

    protected static void Skills(string rows)
    {
        DataManager.skill.FromJSONDictionary(Table($$"""{"skilllist":[{{rows}}]}"""));
        DataManager.skill.initSkillParameter();
    }

    protected static void Characters(string rows, string same = "") => DataManager.chara.FromJSONDictionary(
        Table($$"""{"charainfo":[{{rows}}],"samechara":[{{same}}]}"""));

    protected static void Weapons(string weapons, string evolve = "", string reinforce = "") => DataManager.weapon.FromJSONDictionary(
        Table($$"""{"weaponlist":[{{weapons}}],"evolve":[{{evolve}}],"reinforce":[{{reinforce}}]}"""));
}
