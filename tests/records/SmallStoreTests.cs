/*
 * Checks five small stores of game data: secret quests, sounds with a deadline, tips, story end
 * quests and the story so far. Each test reads a hand-written table into a store, mostly one of
 * the DataManager's, and then asks the store. RecordTest empties DataManager around each test, so
 * nothing read here reaches the next one.
 */
namespace Veylorn.Tests;

public class SmallStoreTests : RecordTest
{
    [Fact]
    public void Secret_quests_are_announced_once()
    {
        var quests = DataManager.secretQuest;
        // Quest 7 is announced first because the order of quest_id counts, not that of open_quest.
        // Quest 6 is not open and never comes up.
        Json.ToObject(quests, Table("""{"quest_id": [{"id": 7}, {"id": 5}, {"id": 6}], "open_quest": [{"id": 5}, {"id": 7}]}"""));
        quests.SetNewOpen();
        Assert.Equal(7, quests.GetNewOpenQuest()!.id);
        quests.RemoveOpenQuest(7);
        Assert.Equal(5, quests.GetNewOpenQuest()!.id);
        quests.RemoveOpenQuest(5);
        Assert.Null(quests.GetNewOpenQuest());
        // Dispose resets DataManager but not LocalSettings, so the keys of the two announced
        // quests are removed by hand.
        LocalSettings.Delete("SecretOpen5");
        LocalSettings.Delete("SecretOpen7");
    }

    [Fact]
    public void A_sound_is_replaced_after_its_deadline()
    {
        var sounds = DataManager.exSoundData;
        sounds.InitMasterData(Table("""{"a": [{"type": 1, "target": "x", "start": 50, "limit": 100}, {"type": 4, "target": "y", "limit": 1}]}""")["a"]);
        // The limit still counts as usable: a limit of 100 holds at second 100 and has passed at
        // 101. A sound without a row, such as x as SE, stays usable.
        At(100);
        Assert.True(sounds.IsUsableSound(ExSoundData.SoundType.BGM, "x") && daSound.DispSoundDeadline(sounds.GetBGMDeadlineData("x")));
        At(101);
        Assert.False(sounds.IsUsableSound(ExSoundData.SoundType.BGM, "x"));
        Assert.True(sounds.IsUsableSound(ExSoundData.SoundType.SE, "x") && sounds.GetSoundDeadline(ExSoundData.SoundType.Max, "y") is null);
        Assert.Equal(("1970年1月1日", ""), (daSound.GetDeadlineTxt(sounds.GetBGMDeadlineData("x")), daSound.GetDeadlineTxt(null)));
    }

    [Fact]
    public void New_tips_replace_those_with_their_index()
    {
        DataManager.tips.FromObject(Table("""{"tips": [{"index": 4, "text": "old"}, {"index": 5, "main_heri": [1]}, 7]}""")["tips"]);
        // The old tip 4 is dropped and the new one goes to the end. The bare 7 in the list is no
        // table and becomes a tip with index 0 and no text.
        new daTips_J { tips = [new() { index = 4, text = "new" }] }.AddToObject(DataManager.tips);
        Assert.Equal([(5, ""), (0, ""), (4, "new")], DataManager.tips.tipsList!.Select(tip => (tip.index, tip.text)));
    }

    [Fact]
    public void Stories_end_with_a_quest_each()
    {
        var constants = new V3MainQuestConstants();
        constants.SetServerData(Table("""{"final_quest_ids": [50, 60], "first_challenge_message": "bonus"}"""));
        // A value that is no list leaves the ids as they were, and the absent message keeps
        // "bonus". Stories count from 1, so 0 and 3 lie outside the two ids and give -1.
        constants.SetServerData(Table("""{"final_quest_ids": 5}"""));
        Assert.Equal((-1, 50, 60, -1), (constants.GetLastMainQuestId(0), constants.GetLastMainQuestId(1), constants.GetLastMainQuestId(2), constants.GetLastMainQuestId(3)));
        Assert.Equal(("bonus", -1, false), (constants.BonusInfoTxt, constants.GetChangePicQuestId(1), constants.IsMainStoryComplete(1)));
    }

    [Fact]
    public void The_story_so_far_has_a_text_for_each_chapter()
    {
        DataManager.story.ToObject(Table("""{"story": [{"section": 1, "chapter": 2, "text": "then"}]}"""));
        // An empty table does not clear the texts read before it.
        DataManager.story.ToObject(Table("{}"));
        Assert.Equal(("then", ""), (DataManager.story.GetText(1, 2), DataManager.story.GetText(1, 3)));
    }
}
