namespace Veylorn;

[Unbuilt("the battle unit")]
public partial class CharaBehavior : Component;
