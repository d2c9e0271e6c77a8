using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>One tab of the sort and filter window. It shows a query's choices and answers the player's; it saves nothing.</summary>
public abstract class PanelFilterBase : Component
{
    const string ActiveTabName = "Com_tab02", NonActiveTabName = "Com_tab03";

    [Ui] SceneObject _nullBody;
    [Ui] Sprite _tabSprite;

    public SceneObject NullTab => _tabSprite.Object;

    /// <param name="textList">The names that the tab offers, if it is one of names.</param>
    public abstract void CreateFilterPanel(ListType panelType, List<string>? textList);

    public abstract void InitializeFilter(CardQuery query, bool isEnableEventAbility);
    public abstract void SetDefault();

    /// <summary>The query with this tab's choices in it.</summary>
    public abstract CardQuery Fill(CardQuery query);

    public virtual List<string>? GetSelectedFilterTxt() => null;

    public void ShowTab(bool show) => NullTab.Active = show;

    public virtual void SelectTab(bool selected) => (_tabSprite.SpriteName, _nullBody.Active) = (selected ? ActiveTabName : NonActiveTabName, selected);
}
