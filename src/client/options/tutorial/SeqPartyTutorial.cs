/*
 * Runs the party lesson: StartTutorial has the base class load the script, which then asks Locate
 * where to point, SequenceCommand what to do with the card list, and IsMet whether a hold is over.
 * When the script ends, the party screen is told to exit to the map.
 */
namespace Veylorn;

/// <summary>The lesson in the party's screen: the newcomer takes a seat on the bench.</summary>
public sealed class SeqPartyTutorial : TutorialGuide
{
    const int ExtraCard = 4;

    SceneObject _seqParty;
    PanelCardList _panelCardList;
    Func<SceneObject?> _emptySubSlot;

    /// <summary>Comes before <see cref="StartTutorial"/>.</summary>
    public void Initialize(SceneObject seqParty, PanelCardList cardList, Func<SceneObject?> emptySubSlot) =>
        (_seqParty, _panelCardList, _emptySubSlot) = (seqParty, cardList, emptySubSlot);

    public override void StartTutorial() => Load(PartD);

    protected override Spot? Locate(string keyword) => keyword switch
    {
        "SubFrame" => new(_emptySubSlot(), new(-20, 50)),
        "ExtraCard" => new(_panelCardList.GetCardItem(ExtraCard), new(-20, -30)),
        _ => null,
    };

    protected override void SequenceCommand(string command)
    {
        if (command == "HidePanel")
            _panelTutorial.HidePanel();
        else if (command == "ShowExtraCard")
            _panelCardList.SetFocus(ExtraCard);
    }

    /// <summary>
    /// A hold is compared with the list's present state, so UserInput matches neither name and
    /// isn't ended here.
    /// </summary>
    protected override bool IsMet(string hold) => hold == (_panelCardList.IsPanelIn() ? "CardListIn" : "CardListOut");

    protected override void OnDramaEnd() => _seqParty.Send("ExitSeqParty", "Map");
}
