namespace Veylorn;

/// <summary>Whether the player has fought a raging boss.</summary>
public sealed class QuestEntryStatus : Component
{
    public enum Status { None, Entered, NotEnter }

    [Ui] SceneObject _nullEntered, _nullNotEnter;

    public void SetStatus(Status status) => (_nullEntered.Active, _nullNotEnter.Active) = (status == Status.Entered, status == Status.NotEnter);
}
