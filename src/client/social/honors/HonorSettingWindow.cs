/*
 * Edits a title held in _nowPlayerHonor, one part at a time. A tab picks the part (SelectTarget),
 * which opens that part's group (SelectGroup), which lists the words or plates of the group
 * (ShowLineup); a tap on one writes it into the part and redraws. Ok sends the title to the server
 * and HonorSetDialog shows the result, while Cancel answers false. _decided guards the whole
 * exchange, so that one press is handled at a time.
 */
using static Veylorn.daHonor;

namespace Veylorn;

/// <summary>Where the player composes a title of three words and a plate. Its owner dismisses it when the callback has answered.</summary>
public sealed class HonorSettingWindow : DialogBase
{
    const float ListedPlateScale = 0.8f;

    /// <summary>By <see cref="HonorType"/>, from the top word on.</summary>
    [Ui] Toggle[] _tabs;
    [Ui] Label[] _tabNames;
    [Ui] UIEndlessGrid _groupGrid, _phraseGrid, _plateGrid;
    [Ui] Label _text;
    [Ui] HonorPlateButton _previewHonor;
    [Ui] HonorSetDialog _setDialog;
    Action<bool>? _closeCallback;
    PlayerHonorData _nowPlayerHonor = new();
    HonorType _nowTargetHonorType;
    int _nowGroupId;
    PanelWebDialog? _webDialog;
    /// <summary>
    /// True until BringIn, so a window that is not in use takes neither buttons nor the back key.
    /// </summary>
    bool _decided = true;

    static daHonor Honors => DataManager.honor;
    bool IsPlate => _nowTargetHonorType == HonorType.Plate;

    /// <summary>
    /// The part that the current tab edits. Changing it changes the title that is previewed and
    /// sent.
    /// </summary>
    PlayerHonorPart Slot => _nowTargetHonorType switch
    {
        HonorType.PhraseTop => _nowPlayerHonor.top_word!,
        HonorType.PhraseCenter => _nowPlayerHonor.center_word!,
        HonorType.PhraseTail => _nowPlayerHonor.tail_word!,
        _ => _nowPlayerHonor.plate!,
    };

    public static HonorSettingWindow? Create(SceneObject? parent) => Create<HonorSettingWindow>("2D/Prefab/Honor/Panel_HonorSetting", parent);

    /// <param name="closeCallback">True when a title was saved.</param>
    public void Initialize(Action<bool>? closeCallback)
    {
        _closeCallback = closeCallback;
        _previewHonor.Initialize(usePhrase: true, useEffect: true, null, 1);
    }

    /// <summary>
    /// Works on a title built from the given one, or from the default when there is none, and
    /// starts at the top word.
    /// </summary>
    public void BringIn(PlayerHonorData? playerHonor)
    {
        (_decided, _nowPlayerHonor) = (false, new(playerHonor ?? PlayerHonorData.CreateDefaultHonor()));
        BringIn();
        SelectTarget(HonorType.PhraseTop);
    }

    public void Dismiss() => Dismiss(destroy: false);
    public bool IsBackKeyValid() => !_isPlayingTween && !_setDialog.IsOpen() && !_webDialog;

    protected override void Ok()
    {
        if (Decide("SE_FIX"))
            RequestSetHonor();
    }

    void RequestSetHonor() =>
        this.Request(answer => DataManager.accessor.UpdateHonor(answer, _nowPlayerHonor), result => _setDialog.BringIn(result, _nowPlayerHonor, CallSetDialogEnd));

    protected override void Cancel()
    {
        if (Decide("SE_CANCEL"))
            _closeCallback?.Invoke(false);
    }

    protected override bool TakesBackKey => !_decided && IsBackKeyValid();

    /// <summary>
    /// The first press wins. Later ones are refused until BringIn or a failed save clears _decided.
    /// </summary>
    bool Decide(string sound)
    {
        if (_decided)
            return false;
        Sfx.Play(sound);
        return _decided = true;
    }

    void CallSetDialogEnd(bool success)
    {
        // A failed save opens the window for input again, so the player can retry or cancel. After
        // a success it stays closed to input until the owner dismisses it.
        _decided = success;
        if (success)
            _closeCallback?.Invoke(true);
    }

    void OnTapTab(SceneObject tab)
    {
        Sfx.Play("SE_TOUCH");
        // The tabs stand in the order of the enum, so index 0 gives PhraseTop and index 1 the
        // value after it.
        SelectTarget(HonorType.PhraseTop + Array.FindIndex(_tabs, one => one.Object == tab));
    }

    void OnTapHelp()
    {
        Sfx.Play("SE_TOUCH");
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, HonorHelpUrlTitle, DataAccessor.getWebURL2($"{HonorHelpUrl}?v={DataManager.getServerTime()}"), null, false);
    }

    void SelectTarget(HonorType type)
    {
        _nowTargetHonorType = type;
        foreach (var (index, tab) in _tabs.Index())
            tab.SetSilently(type == HonorType.PhraseTop + index);
        // Opens on the group of the part that the title now holds, not on the first group.
        SelectGroup(Slot.group, isTapped: false);
    }

    void SelectGroup(int groupId, bool isTapped)
    {
        _nowGroupId = groupId;
        // Sorted by id. GroupOf logs an id without master data and gives null, which OfType drops,
        // so no row is left without a name.
        List<HonorGroup> groups = [.. Honors.GetUsableGroupIdList(_nowTargetHonorType).Order().Select(GroupOf).OfType<HonorGroup>()];
        _groupGrid.Show<HonorSelectButton>(groups.Count,
            (button, index) => button.SetInfo(groups[index].name, groups[index].Id == groupId, () => SelectGroup(groups[index].Id, isTapped: true)), keepPosition: isTapped);
        // A tapped row is in view already, so the list moves only when a tab opens it. A group
        // that is not listed gives -1, which Max turns into the top row.
        if (!isTapped)
            _groupGrid.ScrollTo(Math.Max(0, groups.FindIndex(group => group.Id == groupId)));
        // False even after a tap on a group: the lineup below is a new one and should scroll to
        // the held part.
        ShowLineup(isTapped: false);
    }

    static HonorGroup? GroupOf(int id)
    {
        var group = Honors.master?.GetHonorGroup(id);
        if (group is null)
            DebugUtils.LogError($"指定したグループIDの称号グループマスタが見つかりません : id={id}");
        return group;
    }

    void SelectLineup(int id)
    {
        // The group is stored with the id, so that coming back to this tab opens the right group.
        Slot.Set(_nowGroupId, id);
        ShowLineup(isTapped: true);
    }

    void ShowLineup(bool isTapped)
    {
        (_phraseGrid.Object.Parent!.Active, _plateGrid.Object.Parent!.Active) = (!IsPlate, IsPlate);
        var chosen = IsPlate ? ShowPlates(isTapped) : ShowPhrases(isTapped);
        // With -1 the title's part belongs to another group, and there is nothing to scroll to.
        if (!isTapped && chosen >= 0)
            (IsPlate ? _plateGrid : _phraseGrid).ScrollTo(chosen);

        var title = _nowPlayerHonor;
        _text.Text = (IsPlate ? Honors.GetPlate(Slot.id)?.Hint : Honors.GetPhrase(Slot.id)?.Hint) ?? "";
        foreach (var (name, word) in _tabNames.Zip([title.top_word!, title.center_word!, title.tail_word!]))
            name.Text = word.GetPhrase(forList: true);
        _previewHonor.SetHonorData(title);
    }

    /// <returns>The place of the one that the title holds; -1 when it is of another group.</returns>
    int ShowPhrases(bool keepPosition)
    {
        // Center words have a list of their own; the top and the tail share one. A missing list
        // counts as empty.
        var usable = _nowTargetHonorType == HonorType.PhraseCenter ? Honors.GetUsablePhraseCenterList() : Honors.GetUsablePhraseWordList();
        List<HonorPhrase> words = [.. (usable ?? []).Where(word => word.GroupId == _nowGroupId).OrderBy(word => word.Id)];
        _phraseGrid.Show<HonorSelectButton>(words.Count,
            (button, index) => button.SetInfo(words[index].ListWord, words[index].Id == Slot.id, () => SelectLineup(words[index].Id)), keepPosition);
        return words.FindIndex(word => word.Id == Slot.id);
    }

    int ShowPlates(bool keepPosition)
    {
        List<HonorPlate> plates = [.. (Honors.GetUsablePlateList() ?? []).Where(plate => plate.GroupId == _nowGroupId).OrderBy(plate => plate.Id)];
        _plateGrid.Show<HonorPlateButton>(plates.Count, (button, index) =>
        {
            button.Initialize(usePhrase: false, useEffect: true, SelectLineup, ListedPlateScale);
            button.SetHonorData(new(plates[index], null, null, null));
            // Has to follow SetHonorData, which switches the cursor off.
            button.SetCursorEnable(plates[index].Id == Slot.id);
        }, keepPosition);
        return plates.FindIndex(plate => plate.Id == Slot.id);
    }
}
