/*
 * Shows one quest as a row at one difficulty and reports touches to the owner. Initialize only
 * stores its data; SetCondition or SetDifficulty must follow, and through UpdateData they fill the
 * whole row. UpdateData runs its steps in a fixed order, because later ones read or override what
 * earlier ones set. From then on OnFrame fetches the icon once it is loaded and keeps notes and
 * times current, which can lead back to UpdateData. A touch is passed on only if the row ended up
 * playable.
 */
using System.Numerics;
using static Veylorn.QuestHeaderItem;

namespace Veylorn;

/// <summary>A quest in a list of the newer maps, at one difficulty. Its owner hears "OnTouchQuest", "OnTouchInfo" and "ShowMissionInfo".</summary>
public sealed partial class QuestContentsItem : Component
{
    public enum DisableType { NONE, LIMITED_NUM, WAIT_OPEN, HERO_SYSTEM_STORY }

    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/QuestContentsItem";
    const float SlideDistance = 600, SlideSeconds = 0.3f;

    [Ui] Button _button;
    [Ui] Picture _textureIcon;
    [Ui] Label _labelTitle, _labelDifficulty, _labelEpisodeNo, _labelField;
    [Ui] QuestItemAP _questAp;
    [Ui] SceneObject _nullLimitedIcon, _nullInfoButton, _nullBigField;
    [Ui] QuestContentsItemMission _mission;
    [Ui] QuestContentsItemColor _color;

    LimitedQuestIcon? _limitedQuestIcon;
    PositionTween? _slideIn;
    SceneObject? _owner;
    MapTextureManager _mapTexManager;
    CardResourceManager _cardResourceManager;
    Texture? _dummyTexture;
    int _difficultyKind;
    /// <summary>
    /// The icon still being waited for; empty when there is nothing to wait for.
    /// </summary>
    string _iconName = "";

    public QuestDigest? QuestDigest { get; private set; }
    public int QuestId => QuestDigest?.quest_id ?? 0;

    public static QuestContentsItem? Create(SceneObject? parent, string template = TemplatePath) => parent ? Resources.Instantiate<QuestContentsItem>(template, parent) : null;

    /// <summary>It shows nothing until it is given a difficulty.</summary>
    public void Initialize(SceneObject owner, QuestDigest data, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon)
    {
        _owner = owner;
        QuestDigest = data;
        _mapTexManager = texManager;
        _cardResourceManager = resourceManager;
        _dummyTexture = dummyIcon;
        // Starts as not opened, so UpdateTimes notices when a waiting quest's time has come.
        _isOpenedQuestByTime = false;
        _mission.Initialize(CallTapMission);
    }

    /// <summary>
    /// The content is filled even for a row that SetRefine then hides.
    /// </summary>
    public void SetCondition(int difficulty = 1, PanelNormalTown.RefineType type = PanelNormalTown.RefineType.All, int heroType = PanelNormalTown.AllHeroes)
    {
        SetDifficulty(difficulty);
        SetRefine(difficulty, type, heroType);
    }

    public void SetDifficulty(int difficulty)
    {
        // Stored before UpdateData, whose steps read the difficulty from this field.
        _difficultyKind = difficulty;
        UpdateData(QuestDigest);
        // A raid boss comes first, then the raid area, then the area's own colour. If none
        // applies, the difficulty chooses the colour; outside 0 to 2 the colour stays as it was,
        // since the array is not indexed there.
        var color = QuestDigest?.IsNewRaidBoss() == true ? ColorType.Raid : DataManager.clientData.isNewRaidArea ? ColorType.Green : AreaColor;
        if (color is not null || difficulty is >= 0 and <= 2)
            _color.SetColor(color ?? _BasicColor3[difficulty]);
    }

    /// <summary>
    /// A quest finished with missions left over is hidden by NoClear but kept by NoComplete.
    /// Without data the row is hidden.
    /// </summary>
    public void SetRefine(int difficulty, PanelNormalTown.RefineType type, int heroType) =>
        Object.Active = QuestDigest is { } quest && QuestHeaderData.IsOffered(quest, difficulty) && PanelNormalTown.Admits(heroType, quest.hero) && type switch
        {
            PanelNormalTown.RefineType.NoClear => !quest.IsV3Finished(difficulty),
            PanelNormalTown.RefineType.NoComplete => !quest.IsMissionComplete(difficulty),
            _ => true,
        };

    public void UpdateData(QuestDigest? quest)
    {
        if (quest is null)
            return;
        (_isPlayable, _disableType) = (true, DisableType.NONE);
        // The row was just set to playable again, which must happen before any step that may call
        // SetDisable, since that only ever takes it away.
        UpdateBody(quest);
        (_labelTitle.Text, _labelDifficulty.Text) = (quest.name, StringUtil.IntToString(quest.GetDifficultyLevel(_difficultyKind)));
        quest.GetApIncludeBonus(_difficultyKind, out var ap, out var color);
        _questAp.SetAp(quest.IsNewRaidBoss() ? QuestItemAP.Type.NewRaidBell : QuestItemAP.Type.Ap, ap, new(color.R, color.G, color.B, color.A));

        var isMain = quest.type == QuestType.Main;
        // Episode 2, chapter 5 reads "2-5"; quests that are not of the story, or are of version 4,
        // get no number.
        _labelEpisodeNo.Text = isMain && quest.qversion != 4 ? $"{quest.episode}-{quest.chapter}" : "";
        _nullInfoButton.Active = quest.v3 || quest.qversion >= 4;
        // The info button and the field's name exclude each other, so this reads the button's
        // state set just above.
        _labelField.Text = _nullInfoButton.Active ? "" : DataManager.battleinfo.GetBgName(quest.GetFieldID());
        // The story looks up the field type by difficulty, other quests by step. A missing list or
        // index gives null, which is not >= 1, so the mark stays off.
        _nullBigField.Active = quest.field_type?.ElementAtOrDefault(isMain ? _difficultyKind : quest.stepToPlay) >= 1;
        // Has to follow the episode number, which UpdateIcon may move onto the rules icon.
        UpdateIcon(quest);

        // Comes before UpdateLocks, which needs both the result, for the height of the story lock,
        // and any disabling done here.
        var hasExtras = UpdateExtras(quest);
        if (quest.isSpeedrunQuest)
            _color.SetColor(quest.speedrun_info!.sp_flag ? ColorType.SpeedrunSpecial : ColorType.SpeedrunNormal);
        else
            UpdateLocks(quest, hasExtras);
        _mission.SetQuest(quest.quest_id);
        UpdateRemainingPlays(quest);
        // Left to the end because it empties the AP written above.
        if (quest.isSpeedrunQuest)
            UpdateSpeedrun(quest);
    }

    public bool SetMissionClearEffect() => _mission.PlayClearEffect();

    /// <summary>Moves the row aside, from where <see cref="PlayTween"/> brings it in.</summary>
    public void SetTween()
    {
        // The tween is added once; a second call neither adds another nor moves the row out again.
        if (_slideIn)
            return;
        // The button is moved, not the row's own object, so the row keeps its place in the list.
        var tween = _slideIn = _button.Add<PositionTween>();
        tween.From = new(SlideDistance, 0, 0);
        tween.To = Vector3.Zero;
        // The slide starts after 0.3 seconds and takes as long again, so the row is in place after
        // 0.6.
        tween.Delay = SlideSeconds;
        tween.Duration = SlideSeconds;
        tween.Curve = Curve.Out;
        (tween.Enabled, _button.Object.LocalPosition) = (false, tween.From);
    }

    /// <summary>
    /// Does nothing unless SetTween came first.
    /// </summary>
    public void PlayTween() => _slideIn?.PlayForward();

    /// <summary>For a row that is only a picture of its quest.</summary>
    public void SetUnselectable() => (_button.Get<Collider>()!.Enabled, _nullInfoButton.Active) = (false, false);

    public void OnTouchQuest()
    {
        // The quest becomes the selected one even if the touch is then refused.
        DataManager.clientData.selectedQuestDigest = QuestDigest;
        // A speedrun quest is not checked against isPlayable, only against the row's own state.
        if (QuestDigest is not { } quest || !_isPlayable || !quest.isSpeedrunQuest && !DataManager.quest.isPlayable(quest))
            return;
        Sfx.Play("SE_TOUCH");
        if (quest.isSpeedrunQuest)
            MapTextureManager.SetSelectedQuestIcon(_textureIcon.IsLive ? _textureIcon.Texture : null);
        _owner?.Send(nameof(OnTouchQuest), quest, required: true);
    }

    public void OnTouchInfo()
    {
        if (!_isPlayable || QuestDigest is not { } quest)
            return;
        Sfx.Play("SE_TOUCH");
        // For a locked quest the sound has played, but the owner hears nothing.
        if (quest.isSpeedrunQuest || DataManager.quest.isPlayable(quest))
            _owner?.Send(nameof(OnTouchInfo), quest, required: true);
    }

    public void CallTapMission(int missionId) => _owner?.Send("ShowMissionInfo", missionId, required: true);

    public void OnTouchStory()
    {
        Sfx.Play("SE_FIX");
        PanelStoryChart.CharaQuestOpenFlag = false;
        SequenceManager.ChangeSequence("StoryChart");
    }

    protected override void OnFrame()
    {
        if (QuestDigest is not { } quest)
            return;
        // Asks each frame until the texture is there, then empties the name so the asking stops.
        if (_iconName.Length > 0 && _mapTexManager.GetIconTexture(_iconName) is { } icon)
            (_textureIcon.Texture, _iconName) = (icon, "");
        UpdateStep();
        UpdateTimes(quest);
    }

    void UpdateIcon(QuestDigest quest)
    {
        // The rules are drawn as the icon only if the quest brings no icon of its own.
        var showsRules = (quest.IsPowerUpQuest(_difficultyKind) || quest.IsLimitedQuest(_difficultyKind)) && quest.icon.IsNullOrEmpty();
        var name = quest.isSpeedrunQuest ? UtilSpeedrun.SpeedrunQuestIconName : quest.GetIconName(_mapTexManager);
        // Updates can come often, so the previous rules icon is removed before another is made.
        _limitedQuestIcon?.Object.DestroyNow();
        _limitedQuestIcon = showsRules ? LimitedQuestIcon.Create(_nullLimitedIcon, Object, quest, _difficultyKind) : null;
        (_textureIcon.Enabled, _textureIcon.Texture, _iconName) = (!showsRules, _mapTexManager.GetDummyIconTex(), showsRules ? "" : name);
        if (!showsRules || !quest.IsV3MainQuest())
            return;
        // The episode number is handed to the rules icon before the label is emptied, so that it
        // is not shown twice.
        _limitedQuestIcon?.AddStoryQuest(_mapTexManager, name, _labelEpisodeNo.Text, _mapTexManager.GetDummyIconTex());
        _labelEpisodeNo.Text = "";
    }
}
