/*
 * Checks which title plates and phrases a player may use, how they are displayed, and how a chosen
 * title is written as URL parameters. The constructor loads two plates and four phrases into the
 * shared DataManager. What the player has earned is kept apart in _earnedHonor and widens the
 * lists built from that table.
 */
namespace Veylorn.Tests;

public class HonorTests : RecordTest
{
    static daHonor Honor => DataManager.honor;

    public HonorTests() => Honor.FromJSONDictionary(Table("""
        {"info_list":
            {"plate_list": [{"plate_id": 1, "group_id": 3, "rarity": 4}, {"plate_id": 7, "group_id": 5, "rarity": 6, "hint": "a\\nb"}],
             "phrase_list": [{"phrase_id": 1, "type": 1, "group_id": 4, "phrase": "（無）"}, {"phrase_id": 2, "type": 3, "group_id": 4, "phrase": "tail"},
                             {"phrase_id": 50001, "type": 2, "group_id": 4, "phrase": "of"}, {"phrase_id": 8, "type": 1, "group_id": 6}]}}
        """));

    [Fact]
    public void Only_the_first_title_and_center_words_need_no_earning()
    {
        // Nothing is earned yet, so plate 7 and phrase 8 are missing from these lists.
        Assert.Equal([1], Honor.GetUsablePlateList()!.Select(plate => plate.Id));
        Assert.Equal([1, 2], Honor.GetUsablePhraseWordList()!.Select(phrase => phrase.Id));
        Assert.Equal([50001], Honor.GetUsablePhraseCenterList()!.Select(phrase => phrase.Id));

        Honor._earnedHonor = new() { plates = [new() { plate_id = 7 }], phrases = [new() { phrase_id = 8 }] };
        Assert.Equal([3, 5], Honor.GetUsableGroupIdList(daHonor.HonorType.Plate));
        // Phrase 8 has type 1 and phrase 2 has type 3, yet the groups of both are offered for the
        // tail: top and tail words share one list.
        Assert.Equal([4, 6], Honor.GetUsableGroupIdList(daHonor.HonorType.PhraseTail));
        Assert.Empty(Honor.GetUsableGroupIdList(daHonor.HonorType.None));
    }

    [Fact]
    public void Plates_and_words_show_as_the_server_means_them()
    {
        var (first, other) = (Honor.GetPlate(1)!, Honor.GetPlate(7)!);
        // Rarity 6 is read as 0 and gets no effect. The hint arrives with a written backslash and
        // n, which turn into a real line break.
        Assert.Equal((4, true, 0, false, "a\nb"), (first.Rarity, first.IsNeedRarityEffect(), other.Rarity, other.IsNeedRarityEffect(), other.Hint));
        Assert.Equal(("HonorPlate_0007", ""), (HonorPlate.GetBundleName(7), HonorPlate.GetBundleName(0)));
        var word = new PlayerHonorPhraseData(1);
        // The word for "none" is readable in a selection list but must leave nothing in the
        // finished title.
        Assert.Equal(("（無）", ""), (word.GetPhrase(forList: true), word.GetPhrase(forList: false)));
    }

    [Fact]
    public void A_title_is_saved_part_by_part()
    {
        var title = PlayerHonorData.CreateDefaultHonor();
        Assert.Equal("topid=1&topgp=4&cenid=50001&cengp=4&tailid=2&tailgp=4&pltid=1&pltgp=3", title.GetURLParameterString());
        // Parts that are not set are left out of the parameters altogether.
        Assert.Equal("pltid=9&pltgp=2", new PlayerHonorData { plate = new() { group = 2, id = 9 } }.GetURLParameterString());

        // Copying also resets what the source lacks: only top_word is given, so the plate becomes
        // unset. A null source clears the whole title.
        title.DeepCopy(new PlayerHonorData { top_word = new(2) });
        Assert.True(title.plate!.IsUnset() && title.top_word!.id == 2);
        title.DeepCopy(null);
        Assert.Equal("", title.GetURLParameterString());
    }
}
