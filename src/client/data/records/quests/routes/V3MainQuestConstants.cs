/*
 * Tells by story type whether the player has cleared the quest that ends a story or the one that
 * changes its pictures. SetServerData fills both id lists; before that and after Clear, lookups
 * give -1 and the checks false.
 */
namespace Veylorn;

/// <summary>Where each story of the third generation's main quests ends.</summary>
public sealed class V3MainQuestConstants
{
    // By story type, from 1.
    int[]? _lastQuestIds, _changePictureQuestIds;

    public string BonusInfoTxt { get; private set; } = "";

    public void SetServerData(Dictionary<string, object?>? data)
    {
        if (data is null)
            return;
        if (data.TryGetValue("first_challenge_message", out var message))
            BonusInfoTxt = Json.ToConvertString(message);
        // A null from the conversion keeps the list of an earlier call.
        _lastQuestIds = Json.ToConvertArrayInt32(data.GetValueOrDefault("final_quest_ids")) ?? _lastQuestIds;
        _changePictureQuestIds = Json.ToConvertArrayInt32(data.GetValueOrDefault("v2_illust_quest_ids")) ?? _changePictureQuestIds;
    }

    public void Clear() => _lastQuestIds = _changePictureQuestIds = null;

    public int GetLastMainQuestId(int storyType) => Get(_lastQuestIds, storyType);

    public int GetChangePicQuestId(int storyType) => Get(_changePictureQuestIds, storyType);

    public bool IsMainStoryComplete(int storyType) => IsCleared(GetLastMainQuestId(storyType));

    /// <summary>Whether the story shows its characters in their second form.</summary>
    public bool ShowV2CharaTexture(int storyType) => IsCleared(GetChangePicQuestId(storyType));

    /// <summary>
    /// Type 1 reads ids[0]; type 0, a type past the end or a missing list gives -1.
    /// </summary>
    static int Get(int[]? ids, int storyType) => ids is not null && storyType >= 1 && storyType <= ids.Length ? ids[storyType - 1] : -1;

    /// <summary>
    /// The test above 0 stops the -1 of a failed lookup before the quest data is asked.
    /// </summary>
    static bool IsCleared(int questId) => questId > 0 && DataManager.quest.IsFinishedV3MainQuest(questId);
}
