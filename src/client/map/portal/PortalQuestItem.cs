/*
 * Fills one row of a portal section from a quest, or from null with the text that explains the
 * section. Initialize sets name, heart, treasures and countdown at once, while the picture starts
 * as a dummy and OnFrame replaces it when the texture is there. The countdown is given TimeText,
 * which also locks the row when the time has run out. Taps are passed to the owning PanelPortal.
 */
using static Veylorn.PortalHeaderItem;

namespace Veylorn;

/// <summary>A quest in the portal: a tap leads to it, its heart makes it a favourite.</summary>
public sealed class PortalQuestItem : Component
{
    public const float Height = 96;

    const int MaxTimeLimitation = 100 * 86400, HardFromRank = 50;

    [Ui] SceneObject _nullBase, _nullBlank, _mask;
    [Ui] Sprite _titleSprite, _favoriteSprite;
    [Ui] Label _name, _episode, _blankText;
    [Ui] Picture _icon;
    [Ui] Grid _treasureGrid;
    [Ui] Button _baseButton, _goButton, _favoriteButton;
    [Ui] PortalCountdown _timeLimit;

    PanelPortal _owner;
    QuestDigest _quest;
    /// <summary>
    /// The picture still awaited; OnFrame empties it once the texture is set, which ends the
    /// asking.
    /// </summary>
    string _iconName = "";
    bool _isFavorite;

    public static string IconOf(QuestDigest quest, MapTextureManager icons) => quest.isSpeedrunQuest ? UtilSpeedrun.HeaderIconName : quest.GetIconName(icons);

    /// <param name="quest">Null makes the row that explains its section.</param>
    public void Initialize(PanelPortal owner, QuestDigest? quest, HeaderType type)
    {
        (_owner, _nullBase.Active, _nullBlank.Active) = (owner, quest is not null, quest is null);
        _blankText.Text = type == HeaderType.PlayedQuest ? "最近遊玩的重複型關卡至多可顯示３個" : "可從「最近遊玩關卡」中登錄至多３個至我的最愛清單";
        if (quest is null)
            return;
        (_quest, _name.Text, _iconName) = (quest, quest.name, owner.Icons is { } icons ? IconOf(quest, icons) : "");
        _episode.Text = quest.type == QuestType.Main ? $"{quest.episode}-{quest.chapter}" : "";
        _isFavorite = DataManager.user.favoriteQuests?.Contains(quest.quest_id) == true;
        _favoriteSprite.SpriteName = _isFavorite ? "Friend_Icon01_Lock01" : "Friend_Icon01_Lock02";
        _icon.Texture = owner.Icons?.GetDummyIconTex();
        if (type == HeaderType.PlayedQuest)
            _titleSprite.Color = PlayedColor;
        UpdateDataTreasure();
        // An ended quest gets 1, a time long past, and one without a limit gets 0. An end 100 days
        // (8640000 s) or more away is passed on as 0 too, just like no limit.
        var end = PanelPortal.HasEnded(quest) ? 1 : quest.isTimeLimited ? quest.flag!.time!.end : 0;
        _timeLimit.Show(end - DataManager.getServerTime() < MaxTimeLimitation ? end : 0, TimeText);
    }

    protected override void OnFrame()
    {
        if (_iconName != "" && _owner.Icons?.GetIconTexture(_iconName) is { } icon)
            (_icon.Texture, _iconName) = (icon, "");
    }

    string TimeText(int left)
    {
        if (left < 1)
            SetAsUnavialable();
        return left switch { < 1 => "受理結束", < 60 => "還差一點", _ => DataManager.GetTimeText3(left, sec: true, ato: true) };
    }

    /// <summary>An ended favourite can still be removed.</summary>
    void SetAsUnavialable()
    {
        _mask.Active = true;
        _treasureGrid.Object.Active = false;
        _goButton.IsEnabled = false;
        _baseButton.IsEnabled = false;
        _favoriteButton.IsEnabled = _isFavorite;
    }

    void UpdateDataTreasure()
    {
        // One difficulty serves both the list and the opened marks, since a chest is looked up by
        // its index in that list.
        var difficulty = GetAvailableDefficulty();
        foreach (var (index, item) in (_quest.EnesetTreasureList(difficulty) ?? []).Index())
            if (Resources.Instantiate<TreasureInfoItem>("2D/Prefab/Map/Ver3/Town/TreasureInfoItem", _treasureGrid.Object) is { } chest)
            {
                chest.Object.Name = $"{index:D3}_TreasureInfoItem";
                chest.Initialize(Object, item, _quest.IsTreasureOpened(difficulty, index), _owner.CardPictures, _owner.Icons?.GetDummyIconTex());
            }
        _treasureGrid.Reposition();
    }

    int GetAvailableDefficulty()
    {
        if (SequenceManager.GetPrefsSequenceMap(0) == 2 && !_quest.IsV3MainQuest())
            return 0;
        // From rank 50 on the argument is 1; below it, or without a player, it is 0.
        var chosen = daQuest.GetMainQuestDifficultyPrefs(DataManager.user.player?.lv >= HardFromRank ? 1 : 0);
        // The stored choice holds only if the quest can be played at it. With playable false,
        // true, true and choice 0, the first playable index, 1, is taken; with none playable the
        // choice stays. An index past the end of the array counts as not playable.
        return _quest.playable_difficult is { } playable && !playable.ElementAtOrDefault(chosen) && Array.IndexOf(playable, true) is >= 0 and var first ? first : chosen;
    }

    void OnTapQuest() => _owner.CallTapQuest(_quest, GetAvailableDefficulty());
    void OnTapFavorite() => _owner.CallTapFavorite(_quest);
}
