/*
 * Fills the quest page from one quest and fits the frame to it. After Initialize has stored the
 * owner and resources, SetData sets the buttons and the head, fills the mission, enemy and
 * treasure sections and the rules, and measures the result last. Taps are not handled here but
 * sent on to the owner, under method names that PanelQuestDetailWindow declares.
 */
using static Veylorn.QuestHeaderItem;

namespace Veylorn;

/// <summary>The page that describes a quest. It is as tall as the sections that the quest has, and is filled once.</summary>
public sealed class QuestDetailWindow : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/QuestDetailWindow";
    const int HeadHeight = 78, ButtonsHeight = 92, RimHeight = 26;

    [Ui] Label _labelTitle, _labelDifficulty, _ruleLabel;
    [Ui] QuestItemAP _questAp;
    [Ui] QuestContentsItemColor _color;
    [Ui] QuestDetailMission _questDetailMission;
    [Ui] QuestDetailEnemy _questDetailEnemy;
    [Ui] QuestDetailTreasure _questDetailTreasure;
    [Ui] Table _sections;
    [Ui] Sprite _frame;
    [Ui] SceneObject _nullButtonTown, _nullButtonHelperSelect;

    SceneObject? _owner;
    CardResourceManager? _resourceManager;
    Texture? _dummyIcon;

    public QuestDetailMission Missions => _questDetailMission;
    public QuestDetailEnemy Enemies => _questDetailEnemy;

    public void Initialize(SceneObject owner, CardResourceManager? resourceManager, Texture? dummyIcon) => (_owner, _resourceManager, _dummyIcon) = (owner, resourceManager, dummyIcon);

    public void SetData(QuestDigest quest, PanelQuestDetailWindow.ButtonType buttonType)
    {
        // A button type of None marks the view after a battle: both button groups are hidden, the
        // total war button too, and the frame gets a narrow rim in place of the button strip.
        var (diffClass, isResult) = (daQuest.GetMainQuestDifficultyPrefs(), buttonType == PanelQuestDetailWindow.ButtonType.None);
        _nullButtonTown.Active = buttonType == PanelQuestDetailWindow.ButtonType.Town;
        _nullButtonHelperSelect.Active = buttonType == PanelQuestDetailWindow.ButtonType.HelperSelect;
        (_labelTitle.Text, _labelDifficulty.Text) = (quest.name, StringUtil.IntToString(quest.GetDifficultyLevel(diffClass)));
        SetAp(quest, diffClass);
        _color.SetColor(ColorOf(quest, diffClass));

        _questDetailMission.Initialize(quest, diffClass, _resourceManager, _dummyIcon);
        _questDetailEnemy.Initialize(Object, _resourceManager);
        _questDetailEnemy.SetData(quest, diffClass, isResult);
        _questDetailTreasure.Initialize(Object, _resourceManager, _dummyIcon, isShowNum: true);
        _questDetailTreasure.SetQuestItems(quest, diffClass);
        var rules = quest.GetLimitBattleData(diffClass);
        _ruleLabel.Text = string.Join("\n", daQuest.GetQuestLimitStringList(rules).Concat(daQuest.GetQuestBuildupStringList(rules)));
        _ruleLabel.Object.Active = _ruleLabel.Text.Length > 0;

        // Layout has to come before measuring, and the frame height before the positions that use
        // it. With sections 400 high the frame is 78 + 400 + 92 = 570, its own offset 285, and the
        // buttons sit at 46 + 6 - 570 = -518. After a battle the frame is 78 + 400 + 26 = 504.
        _sections.Reposition();
        _frame.Height = HeadHeight + (int)_sections.Size.Y + (isResult ? RimHeight : ButtonsHeight);
        _frame.Object.LocalY = _frame.Height / 2f;
        _nullButtonTown.LocalY = _nullButtonHelperSelect.LocalY = ButtonsHeight / 2 + 6 - _frame.Height;
    }

    static ColorType ColorOf(QuestDigest quest, int diffClass)
    {
        // Read for V3 main quests even if another case wins below, so diffClass must be a valid
        // index of _BasicColor3 for them.
        var usual = quest.IsV3MainQuest() ? _BasicColor3[diffClass] : ColorType.Green;
        // The first match wins: speedrun, new raid boss, then the quest type for versions above 3.
        // Older quests are green in a new raid area with goRaidArea below 1; otherwise they take
        // the area colour, or the usual one where there is none.
        return quest.isSpeedrunQuest ? ColorType.SpeedrunNormal
            : quest.IsNewRaidBoss() ? ColorType.Raid
            : quest.qversion > 3 ? quest.type switch
            {
                QuestType.Chara => ColorType.Blue,
                QuestType.Main => ColorType.Red,
                QuestType.Universe => ColorType.UniverseQuest,
                QuestType.XwrUniverse => ColorType.XwrUniverseQuest,
                _ => usual,
            }
            : DataManager.clientData is { isNewRaidArea: true, goRaidArea: < 1 } ? ColorType.Green : AreaColor ?? usual;
    }

    /// <summary>
    /// A new raid boss shows its stamina, a boosted quest the AP times the boost rate in red,
    /// another quest the plain AP in the colour from GetApIncludeBonus. In that last form a zero
    /// prints as a dash for both universe types, since "or" belongs to the type pattern, and as a
    /// number for other types.
    /// </summary>
    void SetAp(QuestDigest quest, int diffClass)
    {
        quest.GetApIncludeBonus(diffClass, out var ap, out var color);
        if (quest.IsNewRaidBoss())
            _questAp.SetAp(QuestItemAP.Type.NewRaidBell, quest.stamina);
        else if (ApBoostDialog.IsQuestApBoost(quest))
            _questAp.SetAp(QuestItemAP.Type.Ap, ap * ApBoostDialog.ApBoostRate, WkitFontColorTag.TagColorRed);
        else
            _questAp.SetApNormal(ap == 0 && quest.type is QuestType.Universe or QuestType.XwrUniverse ? "-" : StringUtil.IntToString(ap), new(color.R, color.G, color.B, color.A));
    }

    void OnTapOk() => _owner?.Send("CallOk", required: true);
    void OnTapCancel() => _owner?.Send("CallCancel", required: true);
    void OnTapClose() => _owner?.Send("CallClose", required: true);
    void CallAboutTotalWar() => _owner?.Send(nameof(CallAboutTotalWar));
    void OnTapRandomDropInfoButton(RandomDropBox box) => _owner?.Send(nameof(OnTapRandomDropInfoButton), box, required: true);
}
