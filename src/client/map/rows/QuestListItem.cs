/*
 * Shows one quest as a row in a list and passes taps on to its owner. InitQuestItem fills the row,
 * and can be called again to reuse it; when all rows are filled the owner calls RequestIcons once,
 * and OnFrame swaps the dummy textures for the real ones as they arrive. The other parts of the
 * class hang on state kept here: InitSlots sets _cleared, while SetDisable and UpdateTimes steer
 * _isPlayable and _disableType. Execute refuses a tap when the row is cleared or not playable.
 */
using static Veylorn.QuestHeaderItem;

namespace Veylorn;

/// <summary>
/// A quest in a list of the first map. Its owner hears "SelectQuest" with the quest, "ShowMissionInfo" with a mission's id, and
/// "SetClearEffect" when the effect of a cleared quest is over.
/// </summary>
public sealed partial class QuestListItem : Component
{
    /// <summary>
    /// The reason behind a closed row. NONE is used for open rows and also for closed ones that
    /// give no reason, so _isPlayable decides, not this.
    /// </summary>
    public enum DisableType { NONE, LIMITED_NUM, OPEN_TIME, REQUIRED_QUEST, SENKOU_PT }

    public const string TemplatePath = "2D/Prefab/Map/QuestListItem";
    const int EpisodesOfFirstPart = 10;

    static readonly Color Grey = new(0.5f, 0.5f, 0.5f), WaitingOutline = new(0, 0.235f, 0.796f);

    [Ui] Sprite _baseSprite, _bonusLogo, _newIcon;
    [Ui] Picture _IconTex;
    [Ui] Label _episodeNum, _titleTxt, _difficulty, _stage, _apVal, _txtWaveNum, _labelDisableText;
    [Ui] SceneObject _nullBigField, _nullCheckBox, _nullWaveInfo, _collaboStoryTag, _nullLimitedIcon, _nullPickUp, _nullDisable;
    [Ui] RewardItemIcon _rewardIcon;
    [Ui] QuestContentsItemColor _colors;
    [Ui] Collider _btnCollider;

    Color _txtColBonus = new(1, 0.5f, 0.5f);
    MapTextureManager _mapTexManager;
    SceneObject? _parent;
    QuestDigest _questDigest;
    LimitedQuestIcon? _limitedQuestIcon;
    DisableType _disableType;
    /// <summary>
    /// Both the name RequestIcons asks for and the key under which OnFrame looks the texture up.
    /// </summary>
    string _questIconName = "";
    /// <summary>
    /// Selects which limits of the quest apply; kept because SetKindLook and RuleIconId ask for
    /// them after the fill has begun.
    /// </summary>
    int _difficultyKind;
    /// <summary>
    /// _cleared is true just for a quest finished by the last play, not for one finished long ago.
    /// _awaitsIcon holds while the dummy stands in for the quest's icon.
    /// </summary>
    bool _cleared, _isPlayable, _awaitsIcon;

    public QuestDigest GetQuestDigest() => _questDigest;
    public int GetQuestID() => _questDigest.quest_id;
    public QuestType GetQuestType() => _questDigest.type;
    public Collider GetBtnCollider() => _btnCollider;
    public bool IsCleared() => _cleared;
    public void BringIn() => Object.Active = true;
    public void Dismiss() => Object.Active = false;

    public void DestroyItem()
    {
        Dismiss();
        Object.Destroy();
    }

    /// <summary>The name of the field on which the quest's next step is fought. One that is repeated for its drops stays on its last field.</summary>
    public static string StageOf(QuestDigest quest) =>
        quest.stepCurrent < quest.bg_list?.Length ? DataManager.battleinfo.GetBgName(quest.GetFieldID())
        : quest is { eneset_treasure: not null, bg_list: [.., var last] } ? DataManager.battleinfo.GetBgName(last) : "";

    /// <summary>A row loads nothing itself; its owner calls this when all are filled.</summary>
    public static void RequestIcons(MapTextureManager texManager, IReadOnlyCollection<QuestListItem> rows)
    {
        // Gathers the names that InitQuestItem has left in the rows, so a row filled later is not
        // included. The list is walked once per source.
        var slots = rows.SelectMany(row => row._slots).ToList();
        // Quest icons and card pictures are requested together, as both are later looked up
        // through GetIconTexture.
        texManager.CreateIconTextures(null, rows.Select(row => row._questIconName).Concat(Wanted(AtlasType.Card)));
        texManager.CreateEventPointIconTextures();
        texManager.CreateBundleItemIconTextures(Wanted(AtlasType.BundleItem));

        IEnumerable<string> Wanted(AtlasType source) => slots.Where(slot => slot.Source == source).Select(slot => slot.IconName);
    }

    /// <summary>
    /// The order of the steps matters. InitSlots sets _cleared, which SetAvailability reads;
    /// SetTreasureBoxType needs the final _isPlayable and row colour, so it follows both
    /// SetKindLook and SetAvailability. SetMissionIcon comes last because it may hide the new
    /// badge.
    /// </summary>
    public void InitQuestItem(MapTextureManager texManager, SceneObject parent, QuestDigest questDigest, int difficultyKind)
    {
        (_mapTexManager, _parent, _questDigest, _difficultyKind) = (texManager, parent, questDigest, difficultyKind);
        (_cleared, _isPlayable, _effectState, _disableType) = (false, true, ClearEffectState.Max, DisableType.NONE);
        (_nullDisable.Active, _baseSprite.Color) = (false, Color.White);
        (_newIcon.Object.Active, _nullPickUp.Active) = (questDigest.isNewQuest, questDigest.pickup);
        (_titleTxt.Text, _difficulty.Text) = (questDigest.name, StringUtil.IntToString(questDigest.difficulty));
        _apVal.Text = StringUtil.IntToString(SeqMap.ApOf(questDigest));
        // A factor below 1 makes the quest cheaper, and the cost is tinted.
        _apVal.Color = DataManager.various.GetAPBonus(questDigest.quest_id) < 1 ? _txtColBonus : Color.White;
        (_stage.Text, _nullBigField.Active) = (StageOf(questDigest), questDigest.IsBigField(questDigest.stepCurrent));
        // Has to precede SetKindLook and SetAvailability, which may put the continues or the time
        // limit into the tag.
        _extraRight.Reset();

        var isRewardClosed = InitSlots();
        SetKindLook();
        SetAvailability();
        InitExtraTexts();
        SetTreasureBoxType(isRewardClosed);
        // A flag left from the row's previous quest would make SetMissionIcon return without
        // looking anything up.
        _playMissionClearEffect = false;
        SetMissionIcon();
    }

    public void Execute()
    {
        // A cleared row stays shut even while _isPlayable is true, as it is there for its effect.
        if (_cleared || !_isPlayable)
            return;
        Sfx.Play("SE_TOUCH");
        MapTextureManager.SetSelectedQuestIcon(_IconTex.Texture);
        _parent?.Send("SelectQuest", _questDigest);
    }

    protected override void OnFrame()
    {
        // Frames may pass before the first fill, when there is no quest to read.
        if (_questDigest is null)
            return;
        // Asked again each frame until the texture is there, and then no more.
        if (_awaitsIcon && _mapTexManager.GetIconTexture(_questIconName) is { } icon)
            (_IconTex.Texture, _awaitsIcon) = (icon, false);
        UpdateSlots();
        UpdateTimes();
    }

    void SetKindLook()
    {
        var quest = _questDigest;
        var episode = DataManager.episode.getEpisodeDesc(quest.quest_id);
        // Side stories of a collaboration get a tag and are numbered by step alone.
        var isCollabo = quest.type == QuestType.Side && DataManager.episode.getSideStoryEpisodeInfo(quest.quest_id)?.collabo == true;
        _collaboStoryTag.Active = isCollabo;
        // Main episodes start again at 1 after the tenth: index 9 with step 0 gives "10-1", index
        // 10 gives "1-1". A side story with id 205 and step 2 gives "6-3". A quest without an
        // episode has no number.
        _episodeNum.Text = episode is null ? "" : quest.type switch
        {
            QuestType.Campaign => $"{episode.id}-{episode.step + 1}",
            QuestType.Main => $"{episode.index + 1 - (episode.index < EpisodesOfFirstPart ? 0 : EpisodesOfFirstPart)}-{episode.step + 1}",
            QuestType.Side => isCollabo ? $"{episode.step + 1}" : $"{episode.id % 100 + 1}-{episode.step + 1}",
            _ => "",
        };
        _colors.SetColor(ColorOf(quest));

        var hasRules = quest.GetLimitBattleData(_difficultyKind) is { Length: > 0 };
        // The quest's own icon comes first, then the one for its rules, then the one for its kind.
        _questIconName = quest.OwnIconName() ?? _mapTexManager.GetIconTexName(hasRules ? RuleIconId() : KindIconId(quest), 0);
        (_IconTex.Texture, _IconTex.Enabled, _awaitsIcon) = (_mapTexManager.GetDummyIconTex(), !hasRules, true);
        // The row may be refilled, and the rule icon of the last quest would otherwise stay beside
        // the new one. While a rule icon is shown, the plain picture is disabled.
        _limitedQuestIcon?.Object.DestroyNow();
        _limitedQuestIcon = hasRules ? LimitedQuestIcon.Create(_nullLimitedIcon, Object, quest, _difficultyKind) : null;

        // The pattern covers both ranks, so an infinite quest of rank 4 or 6 shows waves in place
        // of the step strip's box.
        var showsWaves = quest.is_infinite && quest.ListRank() is 4 or 6;
        (_nullCheckBox.Active, _nullWaveInfo.Active) = (!showsWaves, showsWaves);
        if (showsWaves)
            ShowWaves();
        if (!quest.IsOfStranger())
            return;
        // Comes after InitQuestItem has written title and stage, so that both are masked here. The
        // row is closed without a reason.
        SetDisable(DisableType.NONE);
        (_titleTxt.Text, _stage.Text) = ("？？？ （等待邂逅）", "");
    }

    int RuleIconId() => !_questDigest.isSpeedrunQuest ? MapTextureManager._iconIdLimit
        : _questDigest.IsLimitedQuest(_difficultyKind) ? MapTextureManager._iconIdSpeedrunLimit : MapTextureManager._iconIdSpeedrun;

    /// <summary>
    /// Story quests are tested first and bring their own icon id, even when they are infinite; the
    /// rest share one icon per kind.
    /// </summary>
    static int KindIconId(QuestDigest quest) =>
        quest.type is QuestType.Chara or QuestType.Campaign or QuestType.Main or QuestType.Side || quest.IsEventStory() ? quest.GetIconID()
        : quest.is_infinite ? MapTextureManager._iconIdChallenge
        : quest.type == QuestType.Other ? MapTextureManager._iconIdSpQuest : MapTextureManager._iconIdFree;

    /// <summary>
    /// The first match wins. The &amp;&amp; binds before the ||, so in a raid area all remaining
    /// types are Raid, and outside it just a new boss is. The event area's own colour is reached
    /// when isNewRaidArea is false and goEventArea is at least 1; a type without a colour falls
    /// back to Green.
    /// </summary>
    static ColorType ColorOf(QuestDigest quest)
    {
        var client = DataManager.clientData;
        return quest.type switch
        {
            QuestType.Chara or QuestType.Campaign => ColorType.Blue,
            QuestType.Main or QuestType.Side => ColorType.Red,
            _ when client.goRaidArea >= 1 || client.isNewRaidArea && quest.IsNewRaidBoss() => ColorType.Raid,
            _ when quest.IsEventStory() => ColorType.Red,
            _ when client.isNewRaidArea || client.goEventArea < 1 => ColorType.Green,
            _ => SeqEventArea._eventAreaType switch
            {
                SeqEventArea.EventAreaType.Past => ColorType.Past,
                SeqEventArea.EventAreaType.GrandSaga => ColorType.GrandSaga,
                SeqEventArea.EventAreaType.MiraEpisode => ColorType.MiraEpisode,
                SeqEventArea.EventAreaType.Anniversary => ColorType.Anniversary,
                _ => ColorType.Green,
            },
        };
    }

    /// <summary>The record counts the first try as a continue: 1 is a run without any.</summary>
    void ShowWaves()
    {
        DebugUtils.Assert(_questDigest.wave_cnt > 0, "無限クエストなのに、ウェーブ数が取得できていません！");
        // Without a record the row reads 0 waves and shows no tag. One try colours the text red
        // and shows the tag for no continue; 3 tries show 2 continues.
        var (wave, tries) = DataManager.quest.findCurrent(_questDigest.quest_id) is { } current ? (current.wave, current.continue_count) : (0, 0);
        var text = $"{wave}/{_questDigest.wave_cnt}";
        _txtWaveNum.Text = tries == 1 ? WkitFontColorTag.pureRed + text + WkitFontColorTag.end : text;
        if (tries >= 1)
            _extraRight.SetShowType(QuestListItemExtraRight.Type.Continue, tries - 1);
    }

    void SetTreasureBoxType(bool isClosed)
    {
        // SetIcon can return without touching anything, and the last quest's reward would then
        // remain.
        _rewardIcon.Clear();
        _rewardIcon.SetIcon(_questDigest, isClosed);
        _bonusLogo.Object.Active = _rewardIcon.IsEnable() && _rewardIcon.GetIconType() != RewardItemIcon.IconType.AbilityArousal;
        // Grey once the reward is won. On a closed row the logo takes the row's own colour, so a
        // row that stays white for its effect keeps a white logo.
        _bonusLogo.Color = !isClosed ? Grey : _isPlayable ? Color.White : _baseSprite.Color;
    }

    /// <summary>
    /// Closes the row and hides its new badge. Just a refill by InitQuestItem, or UpdateTimes for
    /// OPEN_TIME, makes it playable again; the row's colour is left to the caller.
    /// </summary>
    void SetDisable(DisableType type)
    {
        (_nullDisable.Active, _isPlayable, _disableType, _newIcon.Object.Active) = (true, false, type, false);
        // A type whose data is missing from the flag falls through to an empty text. The invariant
        // culture keeps the colon in the time from being replaced by a local separator.
        _labelDisableText.Text = (type, _questDigest.flag) switch
        {
            (DisableType.OPEN_TIME, { time: { } time }) => FormattableString.Invariant($"{DataManager.getDateTime(time.start):M月d日 HH:mm}開放"),
            (DisableType.SENKOU_PT, { senkoupt: > 0 and var points }) => $"戰功點數\n{points}用pt開放",
            _ => "",
        };
        _labelDisableText.EffectColor = WaitingOutline;
    }
}
