/*
 * Lets the player type a word and pick where to look for it, and hands both to the query as one
 * SearchWordData. CreateFilterPanel makes the buttons for the places that the kind of list allows;
 * InitializeFilter then loads a word and type. _lastInput keeps the last accepted text, to which a
 * cancelled edit returns.
 */
using static Veylorn.PanelSortFilter;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>The tab that looks for a word.</summary>
public sealed class PanelTextSearchFilter : PanelFilterBase
{
    /// <summary>By <see cref="SearchWordType"/>.</summary>
    static readonly string[] TypeTexts = ["名稱", "技能", "傳授技", "Ability", "羈絆Ability", "武器Ability"];

    [Ui] Label _descriptionLabel;
    [Ui] InputField _input;
    [Ui] FilterButtonList _types;

    string _lastInput = "";

    public SearchWordType NowSelectType { get; private set; }

    public override void CreateFilterPanel(ListType panelType, List<string>? textList)
    {
        // The first test that fits wins. Character lists get no buttons: the search is by name
        // alone, and NowSelectType stays at Chara.
        SearchWordType[] types =
            panelType.IsCharacterList() ? []
            : panelType.IsKizunaList() ? [SearchWordType.Chara, SearchWordType.Denju, SearchWordType.KAbility]
            : panelType.IsWeaponList() || panelType == ListType.AlchemyWeapon ? [SearchWordType.Chara, SearchWordType.WAbility]
            : [SearchWordType.Chara, SearchWordType.Skill, SearchWordType.Ability, SearchWordType.KAbility];
        _descriptionLabel.Text = types.Length > 0 ? "自由輸入搜尋。" : "角色名稱搜尋。";
        _types.Initialize(types.Select(type => KeyValuePair.Create((int)type, TypeTexts[(int)type])), resizeByGrid: true);
        foreach (var button in types.Select(type => _types.GetItem((int)type)!))
        {
            // The button's own sound is off because OnClickFilterButton plays one itself, and only
            // when the type changes.
            button.DisableSE(true);
            button.SetCallback(OnClickFilterButton, toggle: true);
        }
        SelectType(SearchWordType.Chara);
    }

    public override void InitializeFilter(CardQuery query, bool isEnableEventAbility)
    {
        _input.Value = _lastInput = query.Word._word ?? "";
        // GetItem gives null for a type that has no button here, and the name search takes its
        // place.
        SelectType(_types.GetItem((int)query.Word._type) ? query.Word._type : SearchWordType.Chara);
    }

    public override void SetDefault() => _input.Value = _lastInput = "";

    /// <summary>
    /// The type counts only together with a word; with an empty field the query gets
    /// NullSearchWordData, whichever button is lit.
    /// </summary>
    public override CardQuery Fill(CardQuery query) =>
        query with { Word = GetSelectedFilterTxt() is [var word] ? new(NowSelectType, word) : NullSearchWordData };

    /// <summary>
    /// Converts the field's present text, so a word typed but not yet submitted is found too.
    /// </summary>
    public override List<string>? GetSelectedFilterTxt() => ConvertTextSearchFormat(_input.Value) is not "" and var word ? [word] : null;

    void OnClickFilterButton(FilterSelItem button)
    {
        if (button.GetIdx() != (int)NowSelectType)
            Sfx.Play("SE_TOUCH");
        SelectType((SearchWordType)button.GetIdx());
    }

    void OnSubmitInput() => _input.Value = _lastInput = ConvertTextSearchFormat(_input.Value);
    void OnCancelInput() => _input.Value = _lastInput;

    void SelectType(SearchWordType type) => _types.SetButtonEnable([(int)(NowSelectType = type)]);
}
