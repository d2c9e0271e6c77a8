namespace Veylorn.Tests;

/// <summary>Fills the tables of skills, characters and weapons from a few rows.</summary>
public abstract class MasterTables : RecordTest
{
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
