/*
 * Declared in order of progress: Guidance compares stages with >, and a new Newcomer starts at the
 * first.
 */
namespace Server;

public enum NewcomerStage
{
    Arrived, Learning, Adventuring
}
