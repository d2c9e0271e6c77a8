/*
 * Shows one quest condition and takes the player to where it can be met. Initialize fills in the
 * texts and the cleared state; a tap on the item goes to the owner's callback, and a tap on the go
 * button picks a quest, stores the destination and changes to the map scene.
 */
namespace Veylorn;

/// <summary>One memory in the window of the hero's quests.</summary>
public sealed class ClearQuestItem : Component
{
    [Ui] Label _labelInfo, _tweenLabel;
    [Ui] Sprite _spriteBase;
    [Ui] SceneObject _clearIcon, _go;

    Action? _callback;
    int _questId;

    public bool IsUnfolded { get => _go.Active; set => _go.Active = value; }

    public void Initialize(HeroSystemQuestInfo info, bool cleared, Action callback)
    {
        (_labelInfo.Text, _tweenLabel.Text, _questId, _callback) = (info.text ?? "", info.go_text ?? _tweenLabel.Text, info.quest_id, callback);
        // By now a null go_text has left the button's own text in place.
        SetClearState(cleared);
    }

    void SetClearState(bool cleared) =>
        (_spriteBase.SpriteName, _clearIcon.Active) = (cleared ? "HeroSystem_DialogPost02" : "HeroSystem_DialogPost01", cleared);

    void OnTapQuest()
    {
        // The clear icon doubles as the stored state, so a cleared memory no longer answers taps.
        if (_clearIcon.Active)
            return;
        _callback?.Invoke();
        Sfx.Play("SE_TOUCH");
    }

    void OnTapGo()
    {
        var quests = DataManager.quest;
        if (quests.findDigest(_questId) is not { } quest)
        {
            DebugUtils.LogError($"questId:{_questId}は存在しません。");
            return;
        }
        if (quests.IsFinishedQuest(quest))
            return;
        Sfx.Play("SE_FIX");
        if (quest.GetHeaderType() == QuestDigest.HeaderType.Free)
        {
            // -1 when the quest belongs to no open sea or the master data is missing.
            DataManager.clientData.lastOpenSeaID = DataManager.openSeaAreaInfo.masterData?.GetOpenSeaAreaID(_questId) ?? -1;
            GoTo(quest);
        }
        else if (quest.GetHeaderType() == QuestDigest.HeaderType.Main && quests.GetLastMainQuest(quest.hero) is { } latest)
        {
            LocalSettings.Set(MainQuestFilter._playerPrefsMainQuestFilter, latest.hero);
            LocalSettings.Save();
            // The difficulty changes only when the latest quest is not offered at the current one,
            // so the map can list it.
            if (!QuestHeaderData.IsOffered(latest, daQuest.GetMainQuestDifficultyPrefs()))
                daQuest.SetMainQuestDifficultyPrefs(latest.GetEnableDifficulty());
            GoTo(latest);
        }
    }

    static void GoTo(QuestDigest quest)
    {
        SeqMap.ReturnFromCoverEvent();
        DataManager.clientData.BeginJourney(quest.area_id, quest.place_id);
        daQuest.SetActiveQuestTabPrefs(0);
        SequenceManager.ChangeSequence("Map");
    }
}
