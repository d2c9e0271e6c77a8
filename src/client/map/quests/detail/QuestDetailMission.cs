/*
 * Builds one cell per mission and shows the reward for clearing them all. Initialize hides the
 * section when there is no mission data; otherwise it fills _itemList in mission order, and
 * SetClear and PlayEffect later reach a cell by the same index, ignoring one outside the list.
 * Initialize has to run just once, since _itemList is never emptied and a second run would add
 * cells behind the old ones.
 */
namespace Veylorn;

/// <summary>A quest's missions, and the reward for all of them. Hidden for a quest without any.</summary>
public sealed class QuestDetailMission : Component
{
    [Ui] Grid _gridMissionInfoItem;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] SceneObject _nulClear, _nullCommonItemIcon;
    [Ui] Label _labelNumber;

    readonly List<MissionInfoItem> _itemList = [];
    OneShotEffect? _effect;

    public bool IsPlayEffect() => _effect;
    public void SetComplete(bool clear) => _nulClear.Active = clear;
    public void SetClear(int index, bool clear) => _itemList.ElementAtOrDefault(index)?.SetClear(clear);
    public void PlayEffect(int index, float delay, bool isDelay) => _itemList.ElementAtOrDefault(index)?.PlayEffect(delay, isDelay);

    public void Initialize(QuestDigest quest, int diffClass, CardResourceManager? resourceManager, Texture? dummyIcon)
    {
        // A speedrun quest counts as having no missions, and its data is not even asked for.
        var data = quest.isSpeedrunQuest ? null : quest.GetMissionInfoData(diffClass);
        Object.Active = data is not null;
        if (data is null)
            return;
        foreach (var (i, mission) in (data.mission ?? []).Index())
        {
            _itemList.Add(Resources.Instantiate<MissionInfoItem>("2D/Prefab/Map/Ver3/Town/MissionInfoItem", _gridMissionInfoItem.Object)!);
            _itemList[i].Object.Name = $"{i:D3}_MissionInfoItem";
            _itemList[i].Initialize(mission, data.clear_reward, resourceManager);
            _itemList[i].SetClear(quest.IsMissionCleared(diffClass, i));
        }
        _gridMissionInfoItem.Reposition();
        SetComplete(quest.IsMissionComplete(diffClass));
        if (data.all_clear_reward is not { val: >= 1 } reward)
            return;
        _commonItemIcon.Initialize(reward.type, reward.id, resourceManager, dummyIcon, false);
        // Reads the clear mark, so SetComplete must have run. A reward of 5 shows ×5 while
        // missions are open and no number once they are complete; a single one shows no number
        // either way.
        _labelNumber.Text = !_nulClear.Active && reward.val > 1 ? $"×{reward.val}" : "";
    }

    public void PlayCompleteEffect()
    {
        if (_effect || !Object.Active)
            return;
        Sfx.Play("SE_NEW_RECORD");
        _effect = OneShotEffect.Play("Map/Ver3/Town/QuestIconGet01", _nullCommonItemIcon, () => SetComplete(true));
    }
}
