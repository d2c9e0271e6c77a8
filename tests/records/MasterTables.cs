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

    /// <summary>A main story of two episodes with the quests 1, 2 and 3, 4, of which the player has reached one.</summary>
    protected static void MainStory(int reached)
    {
        DataManager.quest.createQuestDigest([null, null, Enumerable.Range(1, 4).Select(id => (object?)Table(
            $$"""{"quest_id":{{id}},"chapter_list":[0]}""")).ToList()]);
        DataManager.episode.createEpisodeList(Table("""{"episodeinfo":[{"type":2,"id":1,"episode":[{"quest":[1,2]},{"quest":[3,4]}]}]}"""));
        DataManager.quest.updateCurrent(RES_TYPE.MAIN_QUEST_LIST, [Table($$"""{"id":{{reached}}}""")]);
        DataManager.quest.updateMap();
    }
}
