import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {RoomSeat, type Student} from './RoomSeat';

export type SeatsProps = {
  maxStudent: number;
  students: readonly Student[];
  /** The nickname unless given. */
  nameOf?: (student: Student) => string;
};

/** All seats of a room, taken ones first. */
export const seatsOf = ({maxStudent, students, nameOf}: SeatsProps) =>
  Array.from({length: maxStudent}, (_, seat) => {
    const student = students[seat];
    return <RoomSeat key={seat} student={student} name={student && nameOf?.(student)} />;
  });

/** The seats of a small room, from edge to edge. */
export const FixedSeats = (props: SeatsProps) => (
  <View style={[styles.seats, props.maxStudent === 2 && styles.pair]}>{seatsOf(props)}</View>
);

const styles = createStyle({
  seats: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 92,
    paddingHorizontal: 10,
  },
  pair: {justifyContent: 'space-around'},
});
