/*
 * Tells FSM.Change what becomes of the saved states: Push adds the current one, Pop takes one
 * back, Reset drops them, Replace leaves them.
 */
namespace ORVO;

public enum FSMTransition { Replace, Push, Pop, Reset }
