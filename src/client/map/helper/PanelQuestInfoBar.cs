/*
 * Fills a header bar with the title, difficulty, stage, AP cost, icon and plate colours of a
 * quest, raid, total war target, tower floor or the like. Each Initialize variant first calls
 * Show, which wipes what an earlier call left, and then adds only what its own kind needs. Icons
 * that must be loaded go through AwaitIcon, which shows a placeholder and leaves a name that
 * OnFrame polls until the texture is there. Details are prepared as a delegate in _openDetails and
 * built only when OnTouchInfo runs it, while _window keeps a second one from opening.
 */
using static Veylorn.QuestHeaderItem;
using AreaType = Veylorn.SeqEventArea.EventAreaType;

namespace Veylorn;

/// <summary>Names what the player is about to play, in the colours of its kind, and opens its details.</summary>
public sealed class PanelQuestInfoBar : Component
{
    /// <summary>
    /// SetTowerMode gives Title to plate 0, Light to the odd plates and Dark to the remaining even
    /// ones.
    /// </summary>
    readonly record struct UiColorInfo(Color Title, Color Light, Color Dark);

    const string Unknown = "?", Free = "-";
    const float TitleX = -394, BareTitleX = -440, StageAboveRules = 18;
    static readonly Color BoostedApColor = Color.Parse("CD143C");
    static readonly UiColorInfo _colorInfoTower = new(Color.Parse("3E7FA8"), Color.Parse("3E7FA8"), Color.Parse("214A66"));
    static readonly UiColorInfo _colorInfoExTower = new(Color.Parse("8E2F4A"), Color.Parse("8E2F4A"), Color.Parse("4E1626"));

    [Ui] Picture _textureIcon;
    [Ui] Label _labelTitle, _labelDifficulty, _labelStage;
    [Ui] QuestItemAP _questAp;
    [Ui] SceneObject _nullButtonInfo, _nullTowerButton, _nullTotalWarButton, _nullQuestDetailWindow;

    /// <summary>In the order of <see cref="GetColor"/>.</summary>
    [Ui] Sprite[] _plates;
    [Ui] TowerFloorRule _floorRule;
    [Ui] BossAttackTypeInformation _bossAttackInfo;

    SceneObject? _owner, _window;
    Action? _openDetails;
    string _iconName = "";

    /// <summary>
    /// The first read while nothing is set looks the manager up and keeps it. Setting null
    /// therefore does not disable icons; it makes the next read search again.
    /// </summary>
    public MapTextureManager? MapTexManager { get => field ??= MapTextureManager.Find(); set; }

    public bool IsDispWindow() => _window;

    public void Initialize(SceneObject owner, QuestDigest quest, CardResourceManager cards, bool isBigField)
    {
        var difficulty = daQuest.GetMainQuestDifficultyPrefs();
        // Decides between the two uses of the stage slot: with details the stage stays null and
        // Show turns on the information button, otherwise the stage's name is printed.
        var hasDetails = quest.v3 || quest.qversion >= 4;
        // The step is clamped into the list, so with three stages a step of 5 names the last one
        // and -1 the first. A null or empty list gives an empty text, which, unlike null, does not
        // bring up the button.
        var stage = hasDetails ? null : quest.bg_list is { Length: > 0 } stages ? StageName(stages[Math.Clamp(quest.stepCurrent, 0, stages.Length - 1)]) : "";
        Show(owner, quest.name, $"{quest.GetDifficultyLevel(difficulty)}", ColorOf(quest, difficulty), stage, isBigField);
        // An icon is requested only if both ends are zero or less; from 0 and to 7 keeps the bare
        // title that Show has set.
        if (quest is { from: <= 0, to: <= 0 })
            UpdateIcon(quest);
        if (quest.IsNewRaidBoss())
        {
            _questAp.SetAp(QuestItemAP.Type.NewRaidBell, quest.stamina);
            ShowBossAttack();
        }
        else
            ShowAp(quest, difficulty);
        // Must come after Show, which clears the delegate. The kind of window is chosen at the
        // tap, and the window is dismissed by its own callback.
        _openDetails = () => Open(quest.IsNewRaidBoss() ? BossQuestDetailWindow.Create(_nullQuestDetailWindow) : PanelQuestDetailWindow.Create(_nullQuestDetailWindow), window =>
        {
            window.Initialize(Object, cards, cards.GetDummyIconTex());
            window.BringIn(quest, PanelQuestDetailWindow.ButtonType.HelperSelect, _ => window.Dismiss(true));
        });
    }

    public void Initialize(SceneObject owner, RaidInfo raid, bool isBigField)
    {
        // A raging boss gets a prefix and hides its level behind the question mark. Without
        // boss_param the name and level are simply left out of the texts.
        Show(owner, (raid.isAnger() ? "暴走" : "") + raid.boss_param?.name + "來襲", raid.isAnger() ? Unknown : $"{raid.boss_param?.lv}", ColorType.Raid, "", isBigField);
        ShowIcon(MapTextureManager.GetSelectedQuestIcon());
    }

    /// <summary>
    /// The difficulty doubles as an index into the five-colour table; values beyond either end take
    /// the nearest entry.
    /// </summary>
    public void Initialize(SceneObject owner, TotalWarTargetInfo target, bool isBigField) =>
        Show(owner, daTotalWar.GetGuildOrderTitleName(target.difficulty), $"{target.level}",
            _BasicColor5[Math.Clamp(target.difficulty, 0, _BasicColor5.Length - 1)], StageName(target.bg), isBigField);

    public void Initialize(SceneObject owner, UzuSelectedInfo uzu, bool isBigField)
    {
        // Any missing link in the master data ends in null, which then shows difficulty 0 and the
        // name of background 0.
        var stage = DataManager.Uzu.GetMasterContent(uzu._uzuId, uzu._scheduleId)?.GetMasterStage(uzu._stageNo);
        Show(owner, uzu._questName, $"{stage?.difficulty ?? 0}", ColorType.Blue, StageName(stage?.bg ?? 0), isBigField);
        ShowIcon(MapTextureManager.GetSelectedQuestIcon());
    }

    public void Initialize(SceneObject owner, TowerSelectedInfo tower, bool isBigField)
    {
        var quest = DataManager.tower.GetFloorMaster(tower._floorId)?.GetFloorQuestSetting(tower._questNo);
        Show(owner, $"{tower.GetFloorName()} {tower._questName}", $"{quest?.difficulty ?? 0}", ColorType.Blue, StageName(quest?.bg ?? 0), isBigField);
        ShowIcon(MapTextureManager.GetSelectedQuestIcon());
        // Has to follow Show, which paints the blue plates and switches tower mode off; this call
        // paints over them.
        SetTowerMode(true);
        // Without floor data the button stays hidden and _openDetails keeps the null from Show, so
        // there is nothing to open.
        _nullTowerButton.Active = quest is not null;
        if (quest is not null)
            _openDetails = () => Open(PanelTowerDetailWindow.Create(_nullQuestDetailWindow), window => window.Open(quest, () => window.Dismiss(true)));
    }

    public void InitializeSpeedrun(SceneObject owner, QuestDigest quest, bool isBigField)
    {
        Show(owner, quest.name, $"{quest.difficulty}", quest.speedrun_info is { sp_flag: true } ? ColorType.SpeedrunSpecial : ColorType.SpeedrunNormal, "", isBigField);
        UtilSpeedrun.SetSpeedrunQuestInfo(quest, Get<SceneObjectBinder>());
        // Replaces the dash from Show. A run that is free at the current server time costs 0, any
        // other the quest's stamina.
        _questAp.SetAp(QuestItemAP.Type.Ap, $"{(UtilSpeedrun.IsApFree(quest, DataManager.getServerTime(), true) ? 0 : quest.stamina)}");
        // An icon already chosen on the map is used at once; only without one is it loaded by
        // name.
        if (MapTextureManager.GetSelectedQuestIcon() is { } icon)
            ShowIcon(icon);
        else
            UpdateIcon(quest);
    }

    public void Initialize(SceneObject owner, CardResourceManager cards, NewRaidQuestInfo boss, bool isBigField)
    {
        Show(owner, boss.QuestTitle, Unknown, ColorType.Raid, null, isBigField);
        ShowBossAttack();
        // A missing name becomes empty, which OnFrame takes as nothing to wait for, so the
        // placeholder remains.
        AwaitIcon(NewRaidQuestInfo.GetQuestIconName() ?? "");
        _openDetails = () => Open(AngerBossInfoWindow.Create(_nullQuestDetailWindow), window => window.BringIn(cards, boss, AngerBossInfoWindow.ButtonType.HelperSelect, null));
    }

    /// <summary>
    /// The arms are tried from the top, so their order matters: raid bosses win over everything,
    /// then main v3 quests go by clamped difficulty and older quests by type. Whatever is left is
    /// coloured by where the player is, with a raid area ahead of an event area. For example, a v3
    /// event quest gets Past when goRaidArea is 0, goEventArea is 2, isNewRaidArea is false and the
    /// event area's type is Past.
    /// </summary>
    public static ColorType ColorOf(QuestDigest quest, int difficulty)
    {
        var client = DataManager.clientData;
        return quest switch
        {
            _ when quest.IsNewRaidBoss() => ColorType.Raid,
            { v3: true, type: QuestType.Main } => _BasicColor3[Math.Clamp(difficulty, 0, _BasicColor3.Length - 1)],
            { v3: false, type: QuestType.Chara or QuestType.Campaign } => ColorType.Blue,
            { v3: false, type: QuestType.Main or QuestType.Event or QuestType.Side } => ColorType.Red,
            { v3: false, type: QuestType.Universe } => ColorType.UniverseQuest,
            { v3: false, type: QuestType.XwrUniverse } => ColorType.XwrUniverseQuest,
            _ when client.goRaidArea >= 1 => ColorType.Raid,
            _ when client.isNewRaidArea || client.goEventArea < 1 => ColorType.Green,
            _ => SeqEventArea._eventAreaType switch
            {
                AreaType.Past => ColorType.Past,
                AreaType.GrandSaga => ColorType.GrandSaga,
                AreaType.MiraEpisode => ColorType.MiraEpisode,
                AreaType.Anniversary => ColorType.Anniversary,
                _ => ColorType.Green,
            },
        };
    }

    /// <summary>
    /// The plate's position in the array selects its shade, so reordering the array changes the
    /// look.
    /// </summary>
    public void SetColor(ColorType type)
    {
        for (var i = 0; i < _plates.Length; i++)
            _plates[i].Color = GetColor(type, i);
    }

    public void SetTowerMode(bool enable)
    {
        var isHard = DataManager.tower.NowTowerType != daTower.TowerType.Normal;
        // Rules appear only for towers other than the normal kind. Passing null clears them, and
        // that is also how Show removes those of an earlier floor.
        _floorRule.SetRules(enable && isHard ? DataManager.tower.GetCurrentLimitBattleData() : null);
        // Reads HasRule after SetRules has updated it, and lifts the stage name by 18 to make
        // room, or puts it back to 0.
        _labelStage.Object.LocalY = _floorRule.HasRule ? StageAboveRules : 0;
        // Leaving here keeps the plate colours that SetColor has just applied.
        if (!enable)
            return;
        var (title, light, dark) = isHard ? _colorInfoExTower : _colorInfoTower;
        // Five plates would come out as title, light, dark, light, dark.
        for (var i = 0; i < _plates.Length; i++)
            _plates[i].Color = i == 0 ? title : i % 2 == 1 ? light : dark;
    }

    public void UpdateIcon(QuestDigest quest) => AwaitIcon(MapTexManager is { } textures ? quest.GetIconName(textures) : "");

    protected override void OnFrame()
    {
        // ShowIcon empties the name, so the polling ends with the first texture found.
        if (_iconName != "" && MapTexManager?.GetIconTexture(_iconName) is { } icon)
            ShowIcon(icon);
    }

    static string StageName(int bg) => DataManager.battleinfo.GetBgName(bg);

    /// <param name="stage">Without one the information button takes its place.</param>
    void Show(SceneObject owner, string title, string difficulty, ColorType color, string? stage, bool isBigField)
    {
        _owner = owner;
        // A detail delegate from an earlier quest would otherwise open the wrong window.
        _openDetails = null;
        _labelTitle.Text = title;
        _labelDifficulty.Text = difficulty;
        _labelStage.Text = stage ?? "";
        (_nullButtonInfo.Active, _nullTowerButton.Active, _nullTotalWarButton.Active, _bossAttackInfo.Object.Active) = (stage is null, false, isBigField, false);
        // Kinds that never set a cost, such as total war and the tower, keep this dash.
        _questAp.SetAp(QuestItemAP.Type.Ap, Free);
        ShowIcon(null);
        SetColor(color);
        SetTowerMode(false);
    }

    void ShowAp(QuestDigest quest, int difficulty)
    {
        quest.GetApIncludeBonus(difficulty, out var ap, out var tint);
        var color = new Color(tint.R, tint.G, tint.B, tint.A);
        // A boost multiplies the cost and overrides the tint from the quest: at a rate of 2, 10 AP
        // are shown as 20 in the boost colour.
        if (ApBoostDialog.IsQuestApBoost(quest))
            (ap, color) = (ap * ApBoostDialog.ApBoostRate, BoostedApColor);
        // Zero turns into a dash only for the two universe types; a main quest at zero still reads
        // 0.
        _questAp.SetAp(QuestItemAP.Type.Ap, ap == 0 && quest.type is QuestType.Universe or QuestType.XwrUniverse ? Free : $"{ap}", color);
    }

    void ShowBossAttack()
    {
        // Takes the boss from the shared selection, not from an argument, so that selection must
        // be made before the bar is initialized. Show hides this panel, hence callers come here
        // afterwards.
        var chosen = DataManager.newRaid._client._selectedData;
        _bossAttackInfo.Object.Active = true;
        _bossAttackInfo.SetInformation(chosen.AttackType, chosen.UseSoul);
    }

    /// <summary>
    /// Also cancels any pending load by emptying _iconName, so a late texture cannot replace the
    /// icon set here.
    /// </summary>
    void ShowIcon(Texture? icon)
    {
        (_textureIcon.Texture, _textureIcon.Enabled, _iconName) = (icon, icon is not null, "");
        // Quests on a route have none: their title begins where it would lie.
        _labelTitle.Object.LocalX = icon is null ? BareTitleX : TitleX;
    }

    void AwaitIcon(string name)
    {
        ShowIcon(MapTexManager?.GetDummyIconTex());
        // Set only after ShowIcon, which would erase it and leave the placeholder up for good.
        _iconName = name;
        MapTexManager?.AddIconTextures(null, [name], unloadResources: false);
    }

    void Open<T>(T? window, Action<T> bringIn) where T : Component
    {
        // Recorded even when creation fails: the null lets the next tap try again, and bringIn is
        // skipped.
        _window = window?.Object;
        if (window)
            bringIn(window);
    }

    void OnTouchInfo()
    {
        Sfx.Play("SE_TOUCH");
        if (!_window)
            _openDetails?.Invoke();
    }

    void OnTapAboutTotalWar()
    {
        Sfx.Play("SE_TOUCH");
        // When the helper selection screen owns the bar, its CallAboutTotalWar method has the
        // matching name.
        _owner?.Send("CallAboutTotalWar");
    }
}
