/*
 * Marks an event's progress; stopping or undoing returns it to Waiting.
 */
namespace Engine;

internal enum SequenceStage
{
    Waiting, Running, Over
}
