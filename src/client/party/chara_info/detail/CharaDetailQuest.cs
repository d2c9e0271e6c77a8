/*
 * Fills two tabs: the next uncleared quest of the character's own story, and the quests that
 * feature the character. Fill hides a tab without content, moves the other into its place and
 * reports false when both are empty. A story quest shows its place if it is playable, otherwise
 * its conditions and the other characters it needs. The go buttons of both tabs end in
 * OnSelectPickupGo, which hands the quest id to the panel.
 */
namespace Veylorn;

/// <summary>The next quest of the character's own story with what it asks for, and the quests that feature the character.</summary>
public sealed class CharaDetailQuest : CharaDetailBase
{
    const int StoryTab = 0, PickupTab = 1, SecondTabX = 160, IconsBelowText = 46;

    [Ui] Label _txtCharaQuestTitle, _txtCharaQuestInfo;
    [Ui] SceneObject _nullReqCharaInfo;
    [Ui] CachedPicture[] _reqCharaIcon;
    [Ui] Button _btnCharaQuestGo;
    [Ui] Grid _questItemRoot;

    /// <summary>
    /// The quest the story tab's button leads to, or -1 while that quest is not playable.
    /// </summary>
    int _playableCharaQuestId = -1;
    bool _isShowGoButton;

    protected override Color ActiveTabLabelColor => new(1, 0.85f, 0.97f);

    protected override bool Fill(charaParameter chara)
    {
        if (MenuType is CharaInfo.SideMenuType.Helper or CharaInfo.SideMenuType.DestinyShop)
            return false;
        _isShowGoButton = CharaInfo.IsAbleQuestJump(MenuType);
        var (next, pickups) = (NextStoryQuest(chara.cid), DataManager.quest.GetPickupQuestList(chara.cid) ?? []);
        if (next is not null)
            SetNextCharaQuestInfo(next);
        // Also called with an empty list, so that cells left from the previous card are switched
        // off.
        SetPickupQuestInfo(pickups);
        HideTab(StoryTab, next is null);
        HideTab(PickupTab, pickups.Length == 0);
        _tabSprite[PickupTab].Object.LocalX = next is null ? 0 : SecondTabX;
        // Comes after HideTab: both the tab sprites and the choice of tabs depend on which are
        // active.
        SelectTab(next is null ? PickupTab : StoryTab);
        return next is not null || pickups.Length > 0;
    }

    /// <summary>
    /// When the story tab is hidden, the pickup tab stands leftmost and takes the sprite of index
    /// 0.
    /// </summary>
    protected override string TabSpriteOf(int index, bool isSelected) => base.TabSpriteOf(_tabSprite[StoryTab].Object.Active ? index : 0, isSelected);

    /// <summary>
    /// Takes the first uncleared quest of each episode, then the first of these that has a digest.
    /// With episodes [1, 2] and [3, 4], where 1 and 3 are cleared, the candidates are 2 and 4; 4 is
    /// used only if 2 has no digest.
    /// </summary>
    static QuestDigest? NextStoryQuest(int charaId) => (DataManager.episode.getCharaEpisode(charaId) ?? [])
        .SelectMany(episode => (episode.quest ?? []).Where(id => !DataManager.quest.isCleared(id)).Take(1))
        .Select(DataManager.quest.getDigestProgress).FirstOrDefault(quest => quest is not null);

    void SetNextCharaQuestInfo(QuestDigest quest)
    {
        var isPlayable = CharaQuestText.IsPlayable(quest);
        (_txtCharaQuestTitle.Text, _playableCharaQuestId) = (quest.name, isPlayable ? quest.quest_id : -1);
        (_btnCharaQuestGo.Object.Active, _btnCharaQuestGo.IsEnabled) = (_isShowGoButton, isPlayable);
        _txtCharaQuestInfo.Text = isPlayable ? $"場所：{CharaQuestText.PlaceOf(quest)}" : CharaQuestText.ConditionsOf(quest, Card.ID);

        // Others are listed only while the quest cannot be played, and without the card's own
        // character.
        var others = isPlayable ? [] : (quest.flag?.chara ?? []).Select(needed => needed.cid).Where(cid => cid != Card.ID).ToArray();
        _nullReqCharaInfo.Active = others.Length > 0;
        // Depends on the height of the text, so the text is set first. With the text at -40 and 60
        // high, the icons stand at -40 - 60 - 46 = -146.
        _nullReqCharaInfo.LocalY = _txtCharaQuestInfo.Object.LocalY - _txtCharaQuestInfo.Height - IconsBelowText;
        foreach (var (i, icon) in _reqCharaIcon.Index())
            icon.Object.Active = i < others.Length;
        // Characters beyond the number of icons are not shown.
        foreach (var (icon, cid) in _reqCharaIcon.Zip(others))
        {
            icon.ShowIcon(Places.pictures, cid);
            // A character the player does not own is greyed.
            icon.Picture.Color = DataManager.user.player?.IsOwnedCard(cid) == true ? Color.White : Grey;
        }
        AdjustWindowSize(StoryTab);
    }

    void SetPickupQuestInfo(QuestDigest[] quests)
    {
        ShowCells(_questItemRoot, CharaInfoQuestItem.TemplatePath, quests, (CharaInfoQuestItem cell, QuestDigest quest) =>
        {
            var isActive = DataManager.quest.isActive(quest);
            // The name of a quest that is not active is masked, but its episode title is shown.
            cell.InitItem(Object, quest.quest_id, $"{quest.GetEpisodeTitle()}\n「{(isActive ? quest.name : "？？？")}」", isActive);
            cell.HideGoBtn(!_isShowGoButton);
        });
        AdjustWindowSize(PickupTab, minHeight: 0);
    }

    /// <summary>
    /// The button is enabled only for a playable quest, so -1 is not passed on.
    /// </summary>
    void OnSelectCharaQuestGo() => OnSelectPickupGo(_playableCharaQuestId);

    void OnSelectPickupGo(int questId)
    {
        PlaySE("SE_FIX");
        _panelParent.SelectGoToQuest(questId);
    }
}
