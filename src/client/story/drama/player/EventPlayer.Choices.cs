/*
 * Steers a drama script through its branches: SelectA and SelectB blocks by the reader's answer,
 * If and Else blocks by the members of the party. ExecSpCommand treats a marker line either by
 * moving _currentDramaIdx onto another marker, after which play goes on with the line behind it,
 * or by showing the buttons and halting. SelectByIndex ends that halt and runs the first line of
 * the chosen block. _spCommand carries the state between the two, so a closing marker is acted on
 * only while the matching block is playing. In a battle, _btlDramaSelInfo adds the gains of each
 * answer to its button.
 */
using System.Numerics;
using static Veylorn.CharacterFactory;
using static Veylorn.EventParser;

namespace Veylorn;

// Where a drama branches: by the reader's choice, or by who is in the party.
public sealed partial class EventPlayer
{
    const string Pickup = "pickup";
    /// <summary>
    /// The story label sits at -35 and drops to -74 while the clear label is on. FaceRoom is the
    /// width kept free left of a button for a portrait. ChoiceEdge is how far from the middle the
    /// buttons may reach, FigureClearance how far they may extend past the middle towards a lone
    /// figure at the side.
    /// </summary>
    const float SpStoryLabelTop = -35, SpStoryLabelBtm = -74, FaceRoom = 130, FigureClearance = 160, ChoiceEdge = 474;
    const int WholeParty = 1, OneJob = 2, OneCharacter = 3;
    static readonly string[] JobTexts = ["戰士", "弓手", "魔法師", "僧侶", "騎士", ""];

    [Ui] SceneObject _nullSelectButton, _nullSpStoryLabel, _nullClearLabel;
    [Ui] Sprite[] _selectBtnBase;
    [Ui] Collider[] _btnCollider;
    [Ui] Label[] _buttonLabel, _paramUpDetail;
    [Ui] SceneObject[] _nullSelCharaIcon;
    [Ui] Picture[] _selCharaIcon, _selCharaIconShadow;

    /// <summary>In a battle: what each answer brings.</summary>
    public BattleDramaSelect? _btlDramaSelInfo;

    /// <summary>
    /// Max stands for no open choice, Select for buttons that wait, SelectA or SelectB for the
    /// block being played. The Auto command stores its state in the same field.
    /// </summary>
    SP_CommandType _spCommand = SP_CommandType.Max;
    /// <summary>
    /// _selectCommandIdx is the line of the last Select, to which SelectLoop returns. A pickup id
    /// of -1 is sorted out by the id &gt; 0 test in HasCharaIdInParty.
    /// </summary>
    int _selectCommandIdx = -1, _pickupCharaId = -1;
    int[] _ptCharaIds = [];
    bool _isSelectLoop;

    /// <summary>The last answer, 0 or 1; -1 before any.</summary>
    public int _selectedIdx { get; private set; } = -1;
    public bool _showDramaticChain { get; private set; }

    public int GetSelectIdx() => _selectedIdx;
    public bool ShowDramaticChain => _showDramaticChain;
    public void SetBattleDramaParam(BattleDramaSelect? select) => _btlDramaSelInfo = select;

    void SetPartyCharacter(IEnumerable<int>? ids) => _ptCharaIds = ids?.ToArray() ?? [];

    public void SetClearLabel(bool flag)
    {
        _nullClearLabel.Active = flag;
        // Passing the story label its own state changes only its height, which depends on the
        // clear label set just before.
        SetSpQuestLabel(_nullSpStoryLabel.Active);
    }

    void SetSpQuestLabel(bool flag) =>
        (_nullSpStoryLabel.Active, _nullSpStoryLabel.LocalY) = (flag, _nullClearLabel.Active ? SpStoryLabelBtm : SpStoryLabelTop);

    /// <returns>Whether the line after the current one follows at once.</returns>
    bool ExecSpCommand(EventItem line, SP_CommandType command)
    {
        switch (command)
        {
            case SP_CommandType.Select:
                SetSelectCommand(line);
                return false;
            case SP_CommandType.SelectLoop when _selectCommandIdx >= 0:
                (_currentDramaIdx, _isSelectLoop) = (_selectCommandIdx, true);
                // The index must already be back on the Select line, because SetSelectCommand
                // stores it and SelectByIndex searches for the blocks from there.
                SetSelectCommand(_lines[_currentDramaIdx]);
                return false;
            // Meeting SelectB while block A plays means that A is over. With SelectA at 5, SelectB
            // at 9 and SelectEnd at 13, the first answer plays 6 to 8, jumps from 9 to 13 and goes
            // on at 14. The SelectEnd line is passed over, so the state is reset here.
            case SP_CommandType.SelectB when _spCommand == SP_CommandType.SelectA:
                _currentDramaIdx = FindMarker(SP_CommandType.SelectEnd);
                (_spCommand, _isSelectLoop) = (SP_CommandType.Max, false);
                return true;
            case SP_CommandType.SelectEnd when _spCommand == SP_CommandType.SelectB:
                (_spCommand, _isSelectLoop) = (SP_CommandType.Max, false);
                return true;
            case SP_CommandType.Auto:
                _spCommand = line._dialog == "start" ? SP_CommandType.Auto : SP_CommandType.Max;
                _btnLog.Active = !IsScripted;
                return true;
            // With If at 10, Else at 14 and EndIf at 18, a party that has the character plays 11
            // to 13; any other lands on 14 and plays 15 to 17.
            case SP_CommandType.If:
                if (!HasCharaIdInParty(line._dialog))
                    _currentDramaIdx = FindMarker(SP_CommandType.Else, SP_CommandType.EndIf);
                return true;
            case SP_CommandType.Else:
                // Else is executed only when the block above it has played, since a failed If
                // lands on it and continues behind it. The jump also passes over EndIf, so the
                // label is switched off here.
                _currentDramaIdx = FindMarker(SP_CommandType.EndIf);
                SetSpQuestLabel(false);
                return true;
            case SP_CommandType.EndIf:
                SetSpQuestLabel(false);
                return true;
            default:
                return false;
        }
    }

    /// <summary>The next line with one of these keywords; the section's end without one.</summary>
    int FindMarker(params SP_CommandType[] markers) =>
        _lines.FindIndex(_currentDramaIdx + 1, line => markers.Contains(IsSpCommand(line._charaNickName))) is >= 0 and var found ? found : _lines.Count;

    static bool IsExistCommonDrama(List<EventItem> lines) => lines.Exists(line => IsSpCommand(line._charaNickName) == SP_CommandType.Else);

    /// <summary>
    /// A word that is neither "pickup" nor a number gives 0, which the callers take for nobody.
    /// </summary>
    int CharacterOf(string word) => word == Pickup ? _pickupCharaId : IsNumber(word, out int id) ? id : 0;

    /// <summary>
    /// One match is enough: "12:pickup" holds if character 12 or the pickup character is in the
    /// party. A failed test leaves the label as it was.
    /// </summary>
    bool HasCharaIdInParty(string text)
    {
        var named = text.Split(':');
        if (!named.Select(CharacterOf).Any(id => id > 0 && _ptCharaIds.Contains(id)))
            return false;
        SetSpQuestLabel(named.Contains(Pickup));
        return true;
    }

    (string Label, int Face)[] OptionsOf(EventItem line) =>
    [
        .. line._dialog.Split('\n', StringSplitOptions.RemoveEmptyEntries).Take(2)
            .Select(option => option.Split(':', 2)).Select(parts => (WithHero(parts[0]), parts.Length > 1 ? CharacterOf(parts[1]) : 0)),
    ];

    /// <summary>
    /// Works in two passes, because all buttons share the width of the widest text, known only
    /// after each label and its gains have been set and measured.
    /// </summary>
    void SetSelectCommand(EventItem line)
    {
        // "Yes:12\nNo" gives the label "Yes" with the face of character 12 and "No" with face 0,
        // which shows no portrait. Lines after the second are dropped.
        var (options, boosts, widest) = (OptionsOf(line), _btlDramaSelInfo, 0);
        for (var i = 0; i < _buttonLabel.Length; i++)
        {
            var (label, face) = options.ElementAtOrDefault(i);
            // A button without an option of its own keeps its former text.
            _buttonLabel[i].Text = label ?? _buttonLabel[i].Text;
            _buttonLabel[i].Object.LocalY = boosts is null ? 3 : 18;
            _nullSelCharaIcon[i].Active = face > 0;
            _selCharaIcon[i].Texture = _selCharaIconShadow[i].Texture = GetCharaTexture(GetCharaTextureNameFaceBustUp(face));
            widest = Math.Max(widest, Math.Max(_buttonLabel[i].Width, SetBattleParamUpTxt(i, boosts?.target, i == 0 ? boosts?.select1 : boosts?.select2)));
        }
        var (width, height) = (Math.Max(400, widest + 100), boosts is null ? 96 : 104);
        for (var i = 0; i < _buttonLabel.Length; i++)
        {
            var beside = _nullSelCharaIcon[i].Active ? FaceRoom : 0;
            _selectBtnBase[i].SetSize(width, height);
            // The portrait stands left of the button and can be pressed too. At width 400 it is
            // centred at -265, and the collider is 530 wide around -65, thus from -330 to 200.
            _nullSelCharaIcon[i].LocalX = -(width + FaceRoom) / 2;
            (_btnCollider[i].Size, _btnCollider[i].Center) = (new(width + beside, height, 1), Vector3.UnitX * -beside / 2);
        }
        _nullSelectButton.LocalX = PlaceOfChoices(width, Array.Exists(_nullSelCharaIcon, face => face.Active) ? FaceRoom : 0);
        (_nullSelectButton.Active, _nextIcon.Active) = (true, false);
        (_spCommand, _selectCommandIdx) = (SP_CommandType.Select, _currentDramaIdx);
    }

    /// <summary>Beside the figures, as far as the narrowest screen allows; in the middle when both sides are taken, or nobody is there.</summary>
    float PlaceOfChoices(int width, float faces)
    {
        var (left, middle, right) = (_charaItem[0].IsCharaShown(), _charaItem[1].IsCharaShown(), _charaItem[2].IsCharaShown());
        if (left == right && (left || !middle))
            return faces / 2;
        // For a 400 wide button without faces, room is 474 - 200 = 274. Beside a lone figure on
        // the left the centre moves to 40, which puts the left edge at -160; with the middle taken
        // as well it moves to 274, which puts the right edge at 474. The faces / 2 in the result
        // makes up for portraits sticking out to the left.
        var whole = width + faces;
        var room = ChoiceEdge - whole / 2;
        var aside = Math.Max(0, middle ? room : Math.Min(whole / 2 - FigureClearance, room));
        return faces / 2 + (left ? aside : -aside);
    }

    void Select(SceneObject button) => SelectByIndex(Array.FindIndex(_selectBtnBase, option => option.Object == button));

    public void SelectByIndex(int index)
    {
        // A second press is ignored, since the first one has already moved the state on from
        // Select.
        if (_spCommand != SP_CommandType.Select)
            return;
        Sfx.Play(_btlDramaSelInfo is null ? "SE_FIX" : "SE_BATTLE_DRAMA_FIX_01");
        _nullSelectButton.Active = false;
        ClearDialog();
        // Compares with the previous answer, so it must run before _selectedIdx is overwritten.
        // The loop flag survives only if a repeated question gets the same answer again.
        _isSelectLoop &= index == _selectedIdx;
        _selectedIdx = index;
        _showDramaticChain |= _btlDramaSelInfo?.target is { kind: not 0 };
        AddToLog($"\n\nselect\n　[c][FFCC00]「{_buttonLabel[index].Text}」[/c][-]");
        _spCommand = index == 0 ? SP_CommandType.SelectA : SP_CommandType.SelectB;
        // The search starts behind the Select line, on which _currentDramaIdx still stands.
        // Without a block for this answer, it stops at SelectEnd.
        var marker = FindMarker(_spCommand, SP_CommandType.SelectEnd);
        RunLine(marker >= _lines.Count - 2 ? _lines.Count : marker + 1);
    }

    /// <returns>The width of the text.</returns>
    int SetBattleParamUpTxt(int index, BattleDramaTarget? target, BattleDramaUpPara? upParam)
    {
        // Runs without a battle too, so that gains from an earlier question are cleared.
        _paramUpDetail[index].Text = GetBattleParamUpTxt(target, upParam);
        return _paramUpDetail[index].Width;
    }

    /// <summary>What an answer brings in a battle; empty for nothing.</summary>
    public static string GetBattleParamUpTxt(BattleDramaTarget? target, BattleDramaUpPara? up)
    {
        if (target is null or { kind: 0 or 4 } || up is null)
            return "";
        var whose = target.kind switch
        {
            WholeParty => "全體",
            OneJob => JobTexts.ElementAtOrDefault(target.val),
            OneCharacter => DataManager.chara.get(target.val)?.name,
            _ => null,
        };
        (bool Rises, string Name)[] values = [(up.atk > 0, "一般攻擊力・"), (up.def != 0, "防禦力・"), (up.speed > 0, "移動速度・"), (up.skill > 0, "必殺技威力")];
        // Each name but the last in the table ends in "・", so the mark left over at the end is
        // trimmed. Attack and speed for the whole party give "【全體的一般攻擊力・移動速度上升！】".
        var effect = string.Concat(values.Where(value => value.Rises).Select(value => value.Name)).TrimEnd('・');
        effect += (effect == "" ? "" : "上升！") + (up.hp > 0 ? "ＨＰ回復！" : "");
        // Mana belongs to nobody in particular.
        if (up.mana > 0 && effect == "" && target.kind == WholeParty)
            whose = null;
        // Mana is added only after the test above, which needs effect to hold nothing but stats
        // and HP. Mana alone for the whole party thus reads "【法珠獲得！】".
        effect += (up.mana > 0 ? "法珠獲得！" : "") + (up.super_skill > 0 ? "超必殺技能條上升！" : "");
        return $"【{(whose is null ? "" : whose + "的")}{effect}】";
    }
}
